import { useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { guestProducts } from '@/state/closet/guestProducts';
import { productSize } from '@/state/closet/productSize';

/** Whether the customer, or the guest, has a line of this size. One on the wish list counts. */
export const useIsSizeRequested = (productId: string) =>
  useAppSelector(state =>
    auth.selectors.selectIsAuthenticated(state)
      ? productSize.selectors.selectRequested(state, productId)
      : guestProducts.selectors.selectSelectedSize(state, productId) === productId,
  );
