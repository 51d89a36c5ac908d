import { StyleSheet } from 'react-native';
import { t } from '@/i18n/t';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { Info, SemiBoldText, Title } from '@/ui/Text/Text';

type Props = { isLoading: boolean; onConfirm: () => void; onCancel: () => void };

export function GenderChangeView({ isLoading, onConfirm, onCancel }: Props) {
  return (
    <BottomSheetModal withCloseButton style={styles.sheet}>
      <Title role="heading">{t('genderChange.title')}</Title>
      <Info style={styles.subtitle}>{t('genderChange.subtitle')}</Info>
      <Button size="large" isLoading={isLoading} onPress={onConfirm}>
        {t('genderChange.yes')}
      </Button>
      <Button size="large" type="transparent" onPress={onCancel} style={styles.cancel}>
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
