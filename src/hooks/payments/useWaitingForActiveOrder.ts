import { useEffect } from 'react';
import { ORDER_LISTING_TIME } from '@/config/constants';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { activeOrders } from '@/state/orders/activeOrders';
import { newOrder } from '@/state/payments/newOrder';
import { ORDER_POLL_INTERVAL } from '@/state/payments/requestOrder';

/**
 * Polls the active orders until the new one is listed. One that may not exist at all is looked for
 * only as long as the server may take to list it.
 */
export const useWaitingForActiveOrder = () => {
  const fetchOrders = useAction(activeOrders.creators.fetch);
  const isPlaced = useAppSelector(newOrder.selectors.selectStage) === 'placed';
  const doubtSince = useAppSelector(newOrder.selectors.selectDoubtSince);
  const deadline = isPlaced ? Infinity : (doubtSince ?? 0) + ORDER_LISTING_TIME;
  useEffect(() => {
    if (Date.now() > deadline) {
      return;
    }
    fetchOrders();
    const timer = setInterval(() => {
      fetchOrders();
      if (Date.now() > deadline) {
        clearInterval(timer);
      }
    }, ORDER_POLL_INTERVAL);
    return () => clearInterval(timer);
  }, [deadline, fetchOrders]);
};
