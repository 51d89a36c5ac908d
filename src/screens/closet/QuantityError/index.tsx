import { StyleSheet } from 'react-native';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useGoBackSoon } from '@/hooks/core/useGoBackSoon';
import { t } from '@/i18n/t';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { Title } from '@/ui/Text/Text';

/** Says why no more units of a size go into the cart. */
export default function QuantityError() {
  const limitError = useNavigationParam('QuantityError', 'limitError');
  const quantity = useNavigationParam('QuantityError', 'limitQuantity');
  const onDismiss = useNavigationParam('QuantityError', 'onDismiss');
  useUnmountEffect(() => onDismiss?.());
  const close = useGoBackSoon();
  return (
    <BottomSheetModal>
      <Title role="heading" style={styles.title}>
        {limitError
          ? t('itemQuantityError.titleDefault', { quantity: quantity ?? 0 })
          : t('itemQuantityError.titleOutOfStock')}
      </Title>
      <Button onPress={close} style={styles.button}>
        {t('itemQuantityError.confirm')}
      </Button>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 28, paddingHorizontal: 16, lineHeight: 26 },
  button: { width: 176 },
});
