import { LineQuantitySheet } from '@/components/closet/QuantitySheet/QuantitySheet';
import { useUpdateQuantityGuest } from '@/hooks/closet/guestLine';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { _productId } from '@/state/closet/constants';
import { guestProducts } from '@/state/closet/guestProducts';

/** Sets the quantity of a line in a guest's cart. */
export default function GuestQuantitySelect() {
  const productId = useNavigationParam('GuestQuantitySelect', _productId, '');
  const current = useSelectorFor(guestProducts.selectors.selectQuantity, productId);
  const update = useUpdateQuantityGuest({ productId });
  return (
    <LineQuantitySheet
      productId={productId}
      quantity={current}
      onPick={quantity => update(quantity, true)}
    />
  );
}
