/*
 * Decides what a press on an add-to-cart button does, from the units held, the maximum, the stock
 * and whether the customer is signed in. A guest's line is set in the store, while a customer's
 * goes out as a request. When a limit is reached, the caller gets a function that opens the
 * quantity error in place of the one that adds.
 */
import type { SearchInsights } from '@/api/records/common';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { tick } from '@/platform/haptics';
import { auth } from '@/state/account/auth';
import { guestProducts } from '@/state/closet/guestProducts';
import { productSize } from '@/state/closet/productSize';
import { addToCart, updateProduct } from '@/state/closet/requests';
import { type CartSource, useCartSource } from '../catalogue/cartSource';
import { useOpenQuantityError } from './useOpenQuantityError';
import { type CartActionPlace, useTrackRequest } from './useTrackCartAction';

type Options = CartActionPlace & {
  searchInsights?: SearchInsights;
  /** For a guest's line. A customer's add names the places of the calling screen instead. */
  source?: CartSource | null;
  /** Called as soon as the request is on its way. */
  onSuccess?: () => void;
};

const { selectQuantity, selectMaxQuantity, selectStock } = productSize.selectors;

/** Puts one more unit of a size into the cart, or says why it can't. */
export const useAddToCart = ({ searchInsights, source, onSuccess, ...place }: Options) => {
  const { productId, postId, liveId } = place;
  const [addLine, updateLine, setGuestLine] = useActions([
    addToCart.creators.fetch,
    updateProduct.creators.fetch,
    guestProducts.creators.add,
  ]);
  const trackRequest = useTrackRequest(place);
  const screenSource = useCartSource();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const units = useSelectorFor(selectQuantity, productId);
  const max = useSelectorFor(selectMaxQuantity, productId);
  // An unknown stock counts as endless, so it never refuses an add.
  const stock = useSelectorFor(selectStock, productId) ?? Infinity;
  const guestUnits = useSelectorFor(guestProducts.selectors.selectQuantity, productId);

  const addAsGuest = (quantity: number) => {
    trackRequest(quantity);
    setGuestLine({ productId, quantity, source: source ?? undefined });
  };
  const addAsCustomer = (quantity: number) => {
    // Only the first unit is sent with a source, so an empty one is reported just then. The add
    // goes on all the same.
    if (quantity === 1 && screenSource.length === 0) {
      captureException(new AppError('Source was empty while adding to cart', 'SourceError'));
    }
    tick();
    trackRequest(quantity);
    // With no units held the quantity is 1 and a new line is added. With 2 held it is 3, and the
    // existing line is set to 3: a total, not a difference.
    if (quantity === 1) {
      const data = { productId, postId, liveId, quantity, searchInsights };
      addLine({ data: { ...data, source: [...screenSource] } }, { retry: true });
    } else {
      updateLine({ data: { productId, quantity } }, { retry: true });
    }
  };
  // Each new quantity starts the debounce afresh: two quick taps add two units.
  const add = useDebounceCallback(() => {
    if (isSignedIn) {
      addAsCustomer(units + 1);
    } else {
      addAsGuest(guestUnits + 1);
    }
    onSuccess?.();
  }, [productId, isSignedIn, units, guestUnits]);

  // `limitError` tells the two refusals apart. With a maximum of 5 and a stock of 3, holding 3
  // units refuses with it false; with a stock of 9, holding 5 refuses with it true.
  const refuse = useOpenQuantityError({ liveId }, { limitError: units >= max, limitQuantity: max });
  // The choice comes after both hooks have run, as hooks must be called in the same order on each
  // render.
  return units >= max || units >= stock ? refuse : add;
};
