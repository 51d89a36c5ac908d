import { useRouteParams } from '@/hooks/core/navigation';
import { useActions, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { tick } from '@/platform/haptics';
import { _context } from '@/state/closet/constants';
import { productSize } from '@/state/closet/productSize';
import type { Line } from '@/state/closet/reactions';
import { moveToCart } from '@/state/closet/requests';
import { modal } from '@/state/shell/modal';
import { LABEL_TYPE } from './constants';
import { useOpenQuantityError } from './useOpenQuantityError';
import { useTrackListSwitched } from './useTrackCartAction';

const { selectQuantity, selectStock, selectIsOverLimit } = productSize.selectors;

const useTextParam = (name: string) => {
  const value = useRouteParams()?.[name];
  return typeof value === 'string' ? value : undefined;
};

/** Moves a size from the wish list to the cart, asks first, or says why it can't. */
export const useMoveToCart = (productId: string, onMoved?: (move: { data: Line }) => void) => {
  const [send, leaveWishList, openOverlay] = useActions([
    moveToCart.creators.fetch,
    moveToCart.creators.animationEnded,
    modal.creators.open,
  ]);
  const trackSwitch = useTrackListSwitched(productId, useTextParam(_context));
  const units = useSelectorFor(selectQuantity, productId);
  const stock = useSelectorFor(selectStock, productId) ?? Infinity;
  const isOverLimit = useSelectorFor(selectIsOverLimit, productId);

  const move = () => {
    const payload = { data: { productId } };
    trackSwitch({ switchedTo: LABEL_TYPE.CART });
    send(payload);
    // The wish list keeps a moving line until its row has faded. Here no row does.
    leaveWishList(payload);
    onMoved?.(payload);
  };
  const start = useDebounceCallback(() => {
    tick();
    if (isOverLimit) {
      openOverlay({ routeName: 'NotEnoughQuantity', params: { onConfirm: move } });
    } else {
      move();
    }
  }, [productId]);

  const refuse = useOpenQuantityError({ liveId: useTextParam('liveId') });
  return units > stock ? refuse : start;
};
