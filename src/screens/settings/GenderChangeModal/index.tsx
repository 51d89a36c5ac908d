import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { updateGender } from '@/state/account/updateGender';
import { GenderChangeView } from './GenderChangeView';

/** Asks before the customer's gender is changed. */
export default function GenderChangeModal() {
  const gender = useNavigationParam('GenderChangeModal', 'gender');
  const close = useCloseScreen();
  const { show } = useNotification();
  const send = useAction(updateGender.creators.fetch);
  const isLoading = useAppSelector(updateGender.selectors.selectLoading) ?? false;

  const onSuccess = () => {
    close();
    show({ title: t('genderChange.success') });
  };
  return (
    <GenderChangeView
      isLoading={isLoading}
      onConfirm={() => gender && send({ data: { gender }, onSuccess })}
      onCancel={close}
    />
  );
}
