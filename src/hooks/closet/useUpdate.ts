import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useGoBackSoon } from '@/hooks/core/useGoBackSoon';
import { tick } from '@/platform/haptics';
import { auth } from '@/state/account/auth';
import { guestProducts } from '@/state/closet/guestProducts';
import { productSize } from '@/state/closet/productSize';
import { updateProduct } from '@/state/closet/requests';
import { useOpenQuantityError } from './useOpenQuantityError';

type Options = {
  /** The new size. */
  productId: string;
  /** The size of the line that changes. */
  rootProductId?: string;
  liveId?: string;
  /** Called when the server has agreed: never for a guest. */
  onSuccess?: () => void;
};

const { selectQuantity, selectMaxQuantity, selectStock, selectWish } = productSize.selectors;

/** Gives a cart line another size and closes the screen, or says why it can't. */
export const useUpdate = ({ productId, rootProductId, liveId, onSuccess }: Options) => {
  const [updateLine, updateGuestLine] = useActions([
    updateProduct.creators.fetch,
    guestProducts.creators.update,
  ]);
  const close = useGoBackSoon();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const max = useSelectorFor(selectMaxQuantity, productId);
  const stock = useSelectorFor(selectStock, productId) ?? Infinity;
  // Units on the wish list are not in the cart, and don't add up.
  const quantity = useAppSelector(
    state =>
      selectQuantity(state, rootProductId) +
      (selectWish(state, productId) ? 0 : selectQuantity(state, productId)),
  );

  const swap = useDebounceCallback(() => {
    const replaced = rootProductId ?? productId;
    tick();
    if (isSignedIn) {
      const data = { productId: replaced, newProductId: productId, quantity };
      updateLine({ data, onSuccess }, { retry: true });
    } else {
      updateGuestLine({ productId, rootProductId: replaced });
    }
    close();
  }, [productId]);

  const limitError = quantity > max;
  const refuse = useOpenQuantityError({ liveId }, { limitError, limitQuantity: max });
  return limitError || quantity > stock ? refuse : swap;
};
