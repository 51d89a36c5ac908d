/*
 * Changes a guest's cart line in the store, by a new quantity or by removal, and reports it to
 * analytics. Both handlers are debounced per product.
 */
import { useAction } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { guestProducts } from '@/state/closet/guestProducts';
import { ACTIONS } from './constants';
import { type CartActionPlace, useTrackCartAction, useTrackRequest } from './useTrackCartAction';

/** Sets how many units a guest's line holds. */
export const useUpdateQuantityGuest = ({ productId }: { productId: string }) => {
  const setLine = useAction(guestProducts.creators.add);
  const trackRequest = useTrackRequest({ productId });
  return useDebounceCallback(
    (quantity: number, noBadge?: boolean) => {
      // Reported first, while the store still holds the old quantity.
      trackRequest(quantity);
      setLine({ productId, quantity, noBadge });
    },
    [productId],
  );
};

/**
 * `place` names the line to remove and also tells the report where that happened.
 */
export const useRemoveGuestItem = (place: CartActionPlace) => {
  const { productId } = place;
  const removeLine = useAction(guestProducts.creators.remove);
  const trackAction = useTrackCartAction(place);
  return useDebounceCallback(() => {
    removeLine({ productId });
    trackAction(ACTIONS.UNREQUEST);
  }, [productId]);
};
