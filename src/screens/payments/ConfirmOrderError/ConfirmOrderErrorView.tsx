import { StyleSheet, View } from 'react-native';
import { OutlinedButton } from '@/components/payments/OutlinedButton';
import { KlarnaOrderButton, NativePayOrderButton } from '@/components/payments/PayWithButton';
import { t } from '@/i18n/t';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { BoldText, Info } from '@/ui/Text/Text';

/** `Info` balances the lines of a text only up to a line break, so each sentence is one text. */
const SENTENCES = t('orders.errorDescription').split('\n');

type Props = {
  /** A method without a handler has no button. */
  onApplePay?: () => void;
  onKlarna?: () => void;
  onTryAgain: () => void;
  onCardInfo: () => void;
  onChat: () => void;
};

export function ConfirmOrderErrorView({ onApplePay, onKlarna, ...on }: Props) {
  return (
    <BottomSheetModal withCloseButton style={styles.sheet}>
      <BoldText role="heading" fontSize={26}>
        {t('orders.errorTitle')}
      </BoldText>
      <View>
        {SENTENCES.map(sentence => (
          <Info key={sentence}>{sentence}</Info>
        ))}
      </View>
      <View style={styles.buttons}>
        {onApplePay && <NativePayOrderButton onPress={onApplePay} />}
        {onKlarna && <KlarnaOrderButton onPress={onKlarna} />}
        <Button size="large" onPress={on.onTryAgain}>
          {t('orders.errorAction1')}
        </Button>
        <OutlinedButton onPress={on.onCardInfo}>{t('orders.errorAction2')}</OutlinedButton>
        <OutlinedButton onPress={on.onChat}>{t('orders.errorAction3')}</OutlinedButton>
      </View>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { rowGap: 12 },
  buttons: { alignSelf: 'stretch', marginVertical: 12, rowGap: 12 },
});
