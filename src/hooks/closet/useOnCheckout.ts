import { useNavigation } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { closetCart } from '@/state/closet/closetCart';
import { productSize } from '@/state/closet/productSize';
import { order } from '@/state/orders/order';
import { app } from '@/state/shell/app';

const context = TRACKING_CONTEXT.MY_CLOSET_TOP_SECTION;

/** Leads to the first thing that an order still needs, or else to its summary. */
export const useOnCheckout = () => {
  const { navigate } = useNavigation();
  const getState = useGetState();
  return (ambassadorAction?: string) => {
    const state = getState();
    const maxItems = app.selectors.selectMaxClosetCount(state);
    const count = closetCart.selectors.selectItemsLength(state);
    const ids = closetCart.selectors.selectItems(state).slice(0, maxItems);
    if (count === 0) {
      navigate('NewDiscover');
    } else if (count > maxItems) {
      navigate('CartLimitInfo', { maxItems, count });
    } else if (!auth.selectors.selectIsEmailVerified(state)) {
      navigate('NewVerifyEmail', { context });
    } else if (!auth.selectors.selectHasAddress(state)) {
      navigate('Wizard');
    } else if (productSize.selectors.selectIsAnySoldOut(state, ids)) {
      navigate('OutOfStockInfo');
    } else if (order.selectors.selectHasAnyPendingPayment(state)) {
      navigate('OrderPendingPayment');
    } else {
      navigate('ConfirmOrderSummary', { context, ambassadorAction });
    }
  };
};
