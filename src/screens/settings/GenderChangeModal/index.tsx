import { useNavigationParam } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { updateGender } from '@/state/account/updateGender';
import { GenderChangeView } from './GenderChangeView';

/** Asks before the customer's gender is changed. */
export default function GenderChangeModal() {
  const gender = useNavigationParam('GenderChangeModal', 'gender');
  const close = useCloseScreen();
  const send = useSend(updateGender.creators.fetch);
  const isLoading = useAppSelector(updateGender.selectors.selectLoading) ?? false;

  const confirm = async () => {
    if (!gender) {
      return;
    }
    const successNotification = { title: t('genderChange.success') };
    const { kind } = await send({ data: { gender }, successNotification });
    if (kind === 'done') {
      close();
    }
  };
  return <GenderChangeView isLoading={isLoading} onConfirm={confirm} onCancel={close} />;
}
