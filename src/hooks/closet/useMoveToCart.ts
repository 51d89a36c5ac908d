import { useStore } from 'react-redux';
import { useRouteParams } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { tick } from '@/platform/haptics';
import { MODAL_NAMES } from '@/routes/names';
import { productSize } from '@/state/closet/productSize';
import { moveToCart } from '@/state/closet/requests';
import type { Action, AppState } from '@/state/kit';
import { modal } from '@/state/shell/modal';
import { useOpenQuantityError } from './useOpenQuantityError';
import { useTrackCartAction } from './useTrackCartAction';

/** Moves a size from the wish list to the cart, asks first, or says why it can't. */
export const useMoveToCart = (productId: string, onMoved?: () => void) => {
  const { getState, dispatch } = useStore<AppState, Action>();
  const openQuantityError = useOpenQuantityError();
  const context = useRouteParams()?.context as string | undefined;
  const trackAction = useTrackCartAction({ productId, context });

  const move = () => {
    trackAction(ACTION_NAMES.PRODUCT_LIST_SWITCHED, { switchedTo: 'cart' });
    dispatch(moveToCart.creators.fetch({ data: { productId } }));
    onMoved?.();
  };
  return useDebounceCallback(() => {
    const { selectQuantity, selectStock, selectIsOverLimit } = productSize.selectors;
    if (selectQuantity(getState(), productId) > (selectStock(getState(), productId) ?? Infinity)) {
      openQuantityError();
      return;
    }
    tick();
    if (selectIsOverLimit(getState(), productId)) {
      const request = { routeName: MODAL_NAMES.NOT_ENOUGH_QUANTITY, params: { onConfirm: move } };
      dispatch(modal.creators.open(request));
    } else {
      move();
    }
  }, [productId]);
};
