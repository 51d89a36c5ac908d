import { useState } from 'react';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { updateGender } from '@/state/account/updateGender';
import { GenderChangeView } from './GenderChangeView';

/** Asks before the customer's gender is changed. */
export default function GenderChangeModal() {
  const gender = useNavigationParam('GenderChangeModal', 'gender');
  const close = useCloseScreen();
  const send = useSend(updateGender.creators.fetch);
  const [isLoading, setIsLoading] = useState(false);

  const confirm = async () => {
    if (!gender) {
      return;
    }
    const successNotification = { title: t('genderChange.success') };
    setIsLoading(true);
    const { kind } = await send({ data: { gender }, successNotification });
    setIsLoading(false);
    if (kind === 'done') {
      close();
    }
  };
  return <GenderChangeView isLoading={isLoading} onConfirm={confirm} onCancel={close} />;
}
