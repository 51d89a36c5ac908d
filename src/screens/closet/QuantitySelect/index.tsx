import { LineQuantitySheet } from '@/components/closet/QuantitySheet/QuantitySheet';
import { describeSize, selectAuthenticatedFlag } from '@/hooks/closet/useTrackCartAction';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useGetState, useSelectorFor } from '@/hooks/core/store';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { _productId } from '@/state/closet/constants';
import { productSize } from '@/state/closet/productSize';
import { updateProduct } from '@/state/closet/requests';

/** Reports a new quantity. It reads the old one, so call it before the change is dispatched. */
const useQuantityChangedTracking = ({ productId }: { productId: string }) => {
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

/** Sets the quantity of a line in the customer's cart. */
export default function QuantitySelect() {
  const productId = useNavigationParam('QuantitySelect', _productId, '');
  const current = useSelectorFor(productSize.selectors.selectQuantity, productId);
  const trackChange = useQuantityChangedTracking({ productId });
  const update = useAction(updateProduct.creators.fetch);
  const pick = (quantity: number) => {
    trackChange(quantity);
    update({ data: { productId, quantity, noBadge: true } });
  };
  return <LineQuantitySheet productId={productId} quantity={current} onPick={pick} />;
}
