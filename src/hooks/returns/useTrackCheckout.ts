import { useGetState } from '@/hooks/core/store';
import { useOrderId } from '@/hooks/orders/useOrderSelector';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import { order } from '@/state/orders/order';

const of = order.selectors;

/** Reports that the route's box is settled, with the figures that it has at that moment. */
export const useTrackCheckout = () => {
  const orderId = useOrderId();
  const getState = useGetState();
  return () => {
    const state = getState();
    const totalDue = of.selectTotalDue(state, orderId);
    track(ACTION_NAMES.CHECKOUT, {
      paidByCard: totalDue,
      revenue: totalDue,
      totalOrderValue: of.selectTotal(state, orderId),
      keptItemsCount: of.selectKeptCount(state, orderId),
      returnedItemsCount: of.selectReturnedCount(state, orderId),
    });
  };
};
