import { useEffect, useRef } from 'react';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useOnFocus, useRouteName } from '@/hooks/core/navigation';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { closetCart } from '@/state/closet/closetCart';
import {
  addToCart,
  countRunning,
  moveToCart,
  moveToWish,
  removeFromCart,
  updateProduct,
} from '@/state/closet/requests';
import { activeOrders } from '@/state/orders/activeOrders';

/** Keeps the cart fresh: it is fetched on focus, and when the last move has ended. */
export const useFocusEffects = () => {
  const [fetchCart, fetchOrders] = useActions([
    closetCart.creators.fetch,
    activeOrders.creators.fetch,
  ]);
  const isOnCartTab = useRouteName() === 'MyClosetToTry';
  const isMovingIn = useAppSelector(moveToCart.selectors.selectAnyLoading);
  const isIdle = !useAppSelector(moveToWish.selectors.selectAnyLoading) && !isMovingIn;
  const isChanging = useAppSelector(
    state => countRunning(state, [addToCart, updateProduct, removeFromCart]) > 0,
  );

  // A sheet closes, and gives the focus back, while its change is still on its way. A cart fetched
  // now could lack that change and take it off the screen, so the fetch waits for it.
  const isOwed = useRef(false);
  const refresh = useEvent(() => {
    isOwed.current = isChanging;
    if (!isChanging) {
      fetchCart();
    }
  });

  useEffect(() => {
    if (isIdle) {
      refresh();
    }
  }, [isIdle]);
  useOnFocus(() => {
    if (isMovingIn) {
      return;
    }
    refresh();
    if (isOnCartTab) {
      fetchOrders();
    }
  });
  useOnChange(isChanging, () => {
    if (!isChanging && isOwed.current) {
      isOwed.current = false;
      fetchCart();
    }
  });
};
