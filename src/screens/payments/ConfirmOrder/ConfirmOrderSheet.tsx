import { StyleSheet } from 'react-native';
import { BoxWarningIcon } from '@/components/payments/BoxWarningIcon';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { BoldText, Info } from '@/ui/Text/Text';

type Props = { description: string; isLoading: boolean; onPress: () => void };

export function ConfirmOrderSheet({ description, isLoading, onPress }: Props) {
  return (
    <BottomSheetModal withCloseButton style={styles.sheet}>
      <BoxWarningIcon size={80} fill={COLORS.primary} />
      <BoldText role="heading" fontSize={26} style={styles.title}>
        {t('orders.confirmYourOrder')}
      </BoldText>
      {description.split(/\n\s+/).map(paragraph => (
        <Info key={paragraph}>{paragraph}</Info>
      ))}
      <Button size="large" isLoading={isLoading} onPress={onPress} style={styles.button}>
        {t('orders.confirmOrder')}
      </Button>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { rowGap: 12 },
  title: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginVertical: 12 },
});
