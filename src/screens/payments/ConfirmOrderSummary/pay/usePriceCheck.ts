import { useDispatch } from 'react-redux';
import { useSend } from '@/hooks/core/send';
import { useGetState } from '@/hooks/core/store';
import { toCheckoutNotice } from '@/hooks/payments/newOrder';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { closetCart } from '@/state/closet/closetCart';
import { newOrder } from '@/state/payments/newOrder';
import { orderPrecalculation, priceCheck } from '@/state/payments/orderPrecalculation';

const { selectGrandTotal, selectTotalDue, selectPricedCart } = orderPrecalculation.selectors;

/**
 * Asks the server whether the cart still costs what the customer sees: the shop or another device may
 * have changed it. If not, it says so and has the new price shown.
 */
export const usePriceCheck = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { show } = useNotification();
  const check = useSend(priceCheck.creators.fetch);

  return async () => {
    if (newOrder.selectors.selectDoubtSince(getState()) !== undefined) {
      // An earlier order may have taken the cart, which then costs nothing: that is looked into first.
      return true;
    }
    const outcome = await check();
    if (outcome.kind === 'failed') {
      show(toCheckoutNotice(outcome.failure));
    }
    if (outcome.kind !== 'done') {
      return false;
    }
    const state = getState();
    const { grandTotal, totalDue } = outcome.answer;
    const isSame =
      (grandTotal ?? 0) === selectGrandTotal(state) && (totalDue ?? 0) === selectTotalDue(state);
    if (!isSame) {
      dispatch(closetCart.creators.fetch());
      dispatch(orderPrecalculation.creators.fetch({ data: selectPricedCart(state) }));
      show({
        title: t('confirmOrderSummary.priceChanged'),
        body: t('confirmOrderSummary.priceChangedInfo'),
      });
    }
    return isSame;
  };
};
