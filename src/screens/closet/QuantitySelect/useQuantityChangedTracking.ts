import { describeSize, selectAuthenticatedFlag } from '@/hooks/closet/useTrackCartAction';
import { useGetState } from '@/hooks/core/store';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { productSize } from '@/state/closet/productSize';

/** To be called before the change is dispatched. */
export const useQuantityChangedTracking = ({ productId }: { productId: string }) => {
  const getState = useGetState();
  return (newQuantity: number) => {
    const state = getState();
    const quantity = productSize.selectors.selectQuantity(state, productId);
    track(ACTION_NAMES.QUANTITY_CHANGED, {
      ...describeSize(state, productId),
      authenticated: selectAuthenticatedFlag(state),
      context: TRACKING_CONTEXT.MY_CLOSET,
      quantity,
      newQuantity,
      diff: newQuantity - quantity,
    });
  };
};
