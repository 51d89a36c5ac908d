import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { ACTION_NAMES, ACTION_NAMES_SINGULAR } from '@/platform/analytics/events';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { tick } from '@/platform/haptics';
import { auth } from '@/state/account/auth';
import { guestProducts } from '@/state/closet/guestProducts';
import { productSize } from '@/state/closet/productSize';
import { addToCart, updateProduct } from '@/state/closet/requests';
import type { Action, AppState } from '@/state/kit';
import type { CartSource } from '../catalogue/cartSource';
import { useOpenQuantityError } from './useOpenQuantityError';
import { useTrackCartAction } from './useTrackCartAction';

type Options = {
  productId: string;
  postId?: string;
  context?: string;
  source: CartSource;
  /** Called as soon as the request is on its way. */
  onSuccess?: () => void;
};

/** Puts one more unit of a size into the cart, or says why it can't. */
export const useAddToCart = ({ productId, postId, context, source, onSuccess }: Options) => {
  const { getState, dispatch } = useStore<AppState, Action>();
  const openQuantityError = useOpenQuantityError();
  const trackAction = useTrackCartAction({ productId, postId, context });
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const units = useAppSelector(state => productSize.selectors.selectQuantity(state, productId));
  const guestUnits = useAppSelector(state =>
    guestProducts.selectors.selectQuantity(state, productId),
  );

  const trackUnits = (quantity: number) => {
    trackAction(ACTION_NAMES.REQUEST_SIMILAR, { quantity });
    trackAction(ACTION_NAMES_SINGULAR.REQUEST_SIMILAR, { quantity });
  };
  const addFirst = () => {
    if (source.length === 0) {
      captureException(new AppError('Source was empty while adding to cart', 'SourceError'));
    }
    const searchInsights = productSize.selectors.selectSearchInsights(getState(), productId);
    const data = { productId, postId, quantity: 1, source: [...source], searchInsights };
    dispatch(addToCart.creators.fetch({ data }, { retry: true }));
  };

  const add = () => {
    const max = productSize.selectors.selectMaxQuantity(getState(), productId);
    const stock = productSize.selectors.selectStock(getState(), productId) ?? Infinity;
    if (units >= max || units >= stock) {
      openQuantityError({ limitError: units >= max, limitQuantity: max });
      return;
    }
    if (!isSignedIn) {
      const quantity = guestUnits + 1;
      trackUnits(quantity);
      dispatch(guestProducts.creators.add({ productId, quantity, source }));
    } else {
      const quantity = units + 1;
      tick();
      trackUnits(quantity);
      if (units === 0) {
        addFirst();
      } else {
        const data = { productId, quantity };
        dispatch(updateProduct.creators.fetch({ data }, { retry: true }));
      }
    }
    onSuccess?.();
  };
  // Not debounced: every tap adds a unit.
  return useDebounceCallback(add, [productId, isSignedIn, units, guestUnits]);
};
