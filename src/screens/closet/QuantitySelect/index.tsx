import { LineQuantitySheet } from '@/components/closet/QuantitySheet/LineQuantitySheet';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { _productId } from '@/state/closet/constants';
import { productSize } from '@/state/closet/productSize';
import { updateProduct } from '@/state/closet/requests';
import { useQuantityChangedTracking } from './useQuantityChangedTracking';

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
