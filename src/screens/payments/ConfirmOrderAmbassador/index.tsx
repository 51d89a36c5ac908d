import { StyleSheet, View } from 'react-native';
import { OutlinedButton } from '@/components/payments/OutlinedButton';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { reflow } from '@/i18n/reflow';
import { t } from '@/i18n/t';
import { AMBASSADOR, PERSONAL } from '@/state/payments/constants';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Info, Title } from '@/ui/Text/Text';

/** An ambassador's cart holds items that an ambassador's order may not: they choose what it is. */
export default function ConfirmOrderAmbassador() {
  const close = useCloseScreen();
  const onSubmit = useNavigationParam('ConfirmOrderAmbassador', 'onSubmit');
  const choose = (action: string) => close() && onSubmit?.({ action });
  return (
    <BottomSheetModal withCloseButton style={styles.sheet}>
      <Title role="heading">{t('confirmOrderAmbassador.title')}</Title>
      <Info>{reflow(t('confirmOrderAmbassador.info'))}</Info>
      <View style={styles.buttons}>
        <OutlinedButton onPress={() => choose(PERSONAL)}>
          {t('confirmOrderAmbassador.personal')}
        </OutlinedButton>
        <OutlinedButton onPress={() => choose(AMBASSADOR)}>
          {t('confirmOrderAmbassador.ambassador')}
        </OutlinedButton>
      </View>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { rowGap: 12 },
  buttons: { minWidth: 256, marginVertical: 12, rowGap: 12 },
});
