import { useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { guestProducts } from '@/state/closet/guestProducts';
import { productSize } from '@/state/closet/productSize';

/** Where the customer, or the guest, has a line of this size, if anywhere. Guests only have a cart. */
export const useSizeLine = (productId: string) =>
  useAppSelector(state => {
    const isRequested = auth.selectors.selectIsAuthenticated(state)
      ? productSize.selectors.selectRequested(state, productId)
      : guestProducts.selectors.selectSelectedSize(state, productId) === productId;
    if (!isRequested) {
      return undefined;
    }
    return productSize.selectors.selectIsOnWishList(state, productId) ? 'inWish' : 'inCart';
  });
