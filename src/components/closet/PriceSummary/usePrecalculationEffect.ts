import { useEffect, useMemo } from 'react';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useIsFocused } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { closetCart } from '@/state/closet/closetCart';
import { guestProducts } from '@/state/closet/guestProducts';
import {
  addToCart,
  countRunning,
  moveToCart,
  moveToWish,
  removeFromCart,
  updateProduct,
} from '@/state/closet/requests';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';

/** Milliseconds. */
const GUEST_DELAY = 500;

/** The number of lines in the customer's cart, or in the guest's. */
const useCount = () =>
  useAppSelector(state =>
    (auth.selectors.selectIsAuthenticated(state)
      ? closetCart
      : guestProducts
    ).selectors.selectItemsLength(state),
  );

/** Has the cart priced whenever it may have changed, while the prices can be seen. */
export const usePrecalculationEffect = () => {
  const fetchPrices = useAction(orderPrecalculation.creators.fetch);
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const isMovingIn = useAppSelector(moveToCart.selectors.selectAnyLoading);
  const count = useCount();
  const isWanted = useIsFocused() && count > 0 && !isMovingIn;

  useEffect(() => {
    if (!isWanted) {
      return;
    }
    if (isSignedIn) {
      fetchPrices();
      return;
    }
    const timer = setTimeout(() => fetchPrices(), GUEST_DELAY);
    return () => clearTimeout(timer);
  }, [isWanted, isSignedIn, count]);

  // The focus and the count change before the server has taken a change in.
  const running = useAppSelector(state =>
    countRunning(state, [addToCart, updateProduct, removeFromCart, moveToWish]),
  );
  // Two changes of one line share its loading flag: only the answer tells that the later has ended.
  const answers = useAppSelector(updateProduct.selectors.selectData);
  const progress = useMemo(() => ({ running, answers }), [running, answers]);
  useOnChange(progress, before => {
    if (isWanted && (running < before.running || answers !== before.answers)) {
      fetchPrices();
    }
  });
};
