import { KlarnaOrderButton, NativePayOrderButton } from '@/components/payments/PayWithButton';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { selectPayHandlerName } from '@/state/payments/payHandlerName';
import { Button } from '@/ui/Button/Button';
import { usePayContext } from './pay/PayContext';

/** The one button for the way in which the cart is paid. */
export function OrderButtons() {
  const pay = usePayContext();
  const handlerName = useAppSelector(selectPayHandlerName);
  const props = { onPress: pay[handlerName], isLoading: pay.isLoading };
  switch (handlerName) {
    case 'onApplePayPress':
      return <NativePayOrderButton {...props} />;
    case 'onKlarnaPress':
      return <KlarnaOrderButton {...props} />;
    case 'onCCinstantPress':
    case 'onCCPress':
      return (
        <Button size="large" {...props}>
          {t('orders.confirmOrder')}
        </Button>
      );
  }
}
