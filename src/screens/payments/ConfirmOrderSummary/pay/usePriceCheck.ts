import { useDispatch } from 'react-redux';
import { useSend } from '@/hooks/core/send';
import { useGetState } from '@/hooks/core/store';
import { toCheckoutNotice } from '@/hooks/payments/newOrder';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { closetCart } from '@/state/closet/closetCart';
import { orderPrecalculation, priceCheck } from '@/state/payments/orderPrecalculation';

const { selectIsShown, selectPricedCart } = orderPrecalculation.selectors;

/** Says that nothing was ordered since the price has changed, and has the new one shown. */
export const useShowNewPrice = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { show } = useNotification();
  return () => {
    dispatch(closetCart.creators.fetch());
    dispatch(orderPrecalculation.creators.fetch({ data: selectPricedCart(getState()) }));
    show({
      title: t('confirmOrderSummary.priceChanged'),
      body: t('confirmOrderSummary.priceChangedInfo'),
    });
  };
};

/**
 * Asks the server whether the cart still costs what the customer sees: the shop or another device may
 * have changed it.
 */
export const usePriceCheck = () => {
  const getState = useGetState();
  const { show } = useNotification();
  const showNewPrice = useShowNewPrice();
  const check = useSend(priceCheck.creators.fetch);

  return async () => {
    const outcome = await check();
    if (outcome.kind === 'failed') {
      show(toCheckoutNotice(outcome.failure));
    }
    if (outcome.kind !== 'done') {
      return false;
    }
    const isShown = selectIsShown(getState(), outcome.answer);
    if (!isShown) {
      showNewPrice();
    }
    return isShown;
  };
};
