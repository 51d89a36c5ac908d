import { useDispatch } from 'react-redux';
import { useSend } from '@/hooks/core/send';
import { useGetState } from '@/hooks/core/store';
import { toCheckoutNotice } from '@/hooks/payments/newOrder';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { closetCart } from '@/state/closet/closetCart';
import { getIsOrderShown, orderCheck } from '@/state/payments/orderCheck';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';

/** Says that nothing was ordered since the cart or its price has changed, and has both shown. */
export const useShowChangedOrder = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { show } = useNotification();
  return () => {
    const cart = orderPrecalculation.selectors.selectPricedCart(getState());
    dispatch(closetCart.creators.fetch());
    // The old price must not stand below a notice that it has changed.
    dispatch(orderPrecalculation.creators.reset());
    dispatch(orderPrecalculation.creators.fetch({ data: cart }));
    show({
      title: t('confirmOrderSummary.orderChanged'),
      body: t('confirmOrderSummary.orderChangedInfo'),
    });
  };
};

/**
 * Asks the server whether it would order what the customer sees, at that price: the shop or another
 * device may have changed it.
 */
export const useOrderCheck = () => {
  const getState = useGetState();
  const { show } = useNotification();
  const showChangedOrder = useShowChangedOrder();
  const check = useSend(orderCheck.creators.fetch);

  return async () => {
    const outcome = await check();
    if (outcome.kind === 'failed') {
      show(toCheckoutNotice(outcome.failure));
    }
    if (outcome.kind !== 'done') {
      return false;
    }
    const isShown = getIsOrderShown(getState(), outcome.answer);
    if (!isShown) {
      showChangedOrder();
    }
    return isShown;
  };
};
