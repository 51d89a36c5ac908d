import { useDispatch } from 'react-redux';
import { useCallbackOnce } from '@/hooks/core/render';
import { useGetState } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { closetCart } from '@/state/closet/closetCart';
import { guestProducts } from '@/state/closet/guestProducts';
import { clearCart } from '@/state/closet/requests';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';
import type { OverlayProps } from '@/state/shell/modal';
import { ConfirmDialog } from '@/ui/ConfirmDialog/ConfirmDialog';

/** Asks before the cart is emptied. */
export default function ClearCart({ onClosePress }: OverlayProps) {
  const getState = useGetState();
  const dispatch = useDispatch();
  const close = () => onClosePress?.();
  const clear = useCallbackOnce(() => {
    dispatch(
      auth.selectors.selectIsAuthenticated(getState())
        ? clearCart.creators.fetch(closetCart.selectors.selectItems(getState()))
        : guestProducts.creators.clear(),
    );
    dispatch(orderPrecalculation.creators.reset());
    close();
  });
  return (
    <ConfirmDialog
      title={t('virtualCloset.clearCart')}
      subtitle={t('virtualCloset.clearCartInfo')}
      confirmText={t('orders.yes')}
      cancelText={t('orders.no')}
      onConfirm={clear}
      onClose={close}
    />
  );
}
