import { StyleSheet } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useCallbackOnce } from '@/hooks/core/render';
import { t } from '@/i18n/t';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { Info, Title } from '@/ui/Text/Text';

/** Says that the cart holds more of something than there is. */
export default function OutOfStockInfo() {
  const close = useCallbackOnce(useNavigation().goBack);
  return (
    <BottomSheetModal withCloseButton>
      <Title role="heading" style={styles.title}>
        {t('product.itemsAreOutOfStock')}
      </Title>
      <Info style={styles.text}>{t('product.chooseDifferentSize')}</Info>
      <Button size="large" onPress={close} style={styles.button}>
        {t('product.updateNow')}
      </Button>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 16, fontSize: 22, lineHeight: 28 },
  text: { marginTop: 12, fontSize: 14, lineHeight: 22 },
  button: { width: 180, height: 48, marginTop: 28 },
});
