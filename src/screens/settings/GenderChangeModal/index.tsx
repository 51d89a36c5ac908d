import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { updateGender } from '@/state/account/updateGender';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { Info, SemiBoldText, Title } from '@/ui/Text/Text';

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
  return (
    <BottomSheetModal withCloseButton style={styles.sheet}>
      <Title role="heading">{t('genderChange.title')}</Title>
      <Info style={styles.subtitle}>{t('genderChange.subtitle')}</Info>
      <Button size="large" isLoading={isLoading} onPress={confirm}>
        {t('genderChange.yes')}
      </Button>
      <Button size="large" type="transparent" onPress={close} style={styles.cancel}>
        <SemiBoldText>{t('genderChange.cancel')}</SemiBoldText>
      </Button>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'stretch' },
  subtitle: { marginTop: 12, marginBottom: 24 },
  cancel: { marginTop: 8 },
});
