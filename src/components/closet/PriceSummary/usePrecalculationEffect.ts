import { useEffect } from 'react';
import { useIsFocused } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { updateMe } from '@/state/account/updateMe';
import { closetCart } from '@/state/closet/closetCart';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';

/** Milliseconds after the last try, while the price can't be had. */
const PAUSE = 5000;

const { selectPricedCart, selectIsCurrent, selectError } = orderPrecalculation.selectors;

/**
 * Has the cart priced when the customer comes to see it, and whenever it costs something else. Nobody
 * else asks. A price waits for the running changes of the cart by itself, but not for a new address.
 */
export const usePrecalculationEffect = () => {
  const fetchPrice = useAction(orderPrecalculation.creators.fetch);
  const cart = useAppSelector(selectPricedCart);
  const count = useAppSelector(closetCart.selectors.selectItemsLength);
  const isMoving = !!useAppSelector(updateMe.selectors.selectLoading);
  const isWanted = useIsFocused() && count > 0 && !isMoving;
  useEffect(() => {
    if (isWanted) {
      fetchPrice({ data: cart });
    }
  }, [isWanted, cart, fetchPrice]);

  const isMissing = useAppSelector(state => !!selectError(state) && !selectIsCurrent(state));
  useEffect(() => {
    if (isWanted && isMissing) {
      const timer = setTimeout(() => fetchPrice({ data: cart }), PAUSE);
      return () => clearTimeout(timer);
    }
  }, [isWanted, isMissing, cart, fetchPrice]);
};
