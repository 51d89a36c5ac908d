import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import { useOnFocus, useRouteName } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useGetState } from '@/hooks/core/store';
import { closetCart, earlyCart } from '@/state/closet/closetCart';
import { addToCart, countRunning, moveToCart, moveToWish } from '@/state/closet/requests';
import { activeOrders } from '@/state/orders/activeOrders';

/** Keeps the cart fresh: it is fetched on focus, and when the last move has ended. */
export const useFocusEffects = () => {
  const getState = useGetState();
  const [fetchCart, fetchEarlyCart, fetchOrders] = useActions([
    closetCart.creators.fetch,
    earlyCart.creators.fetch,
    activeOrders.creators.fetch,
  ]);
  const isOnCartTab = useRouteName() === 'MyClosetToTry';
  const isMovingIn = useAppSelector(moveToCart.selectors.selectAnyLoading);
  const isIdle = !useAppSelector(moveToWish.selectors.selectAnyLoading) && !isMovingIn;

  useMountEffect(() => {
    const isUnknown = closetCart.selectors.selectLoading(getState()) === undefined;
    if (isUnknown && countRunning(getState(), [addToCart]) > 0) {
      fetchEarlyCart();
    }
  });
  useOnChange(isIdle, () => {
    if (isIdle) {
      fetchCart();
    }
  });
  useOnFocus(() => {
    if (isMovingIn) {
      return;
    }
    fetchCart();
    if (isOnCartTab) {
      fetchOrders();
    }
  });
};
