import { useEffect, useState } from 'react';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { activeOrders } from '@/state/orders/activeOrders';

const POLL_INTERVAL = 2000;

/** Once the phone has paid, polls the active orders until their count changes, up or down. */
export const useWaitingForActiveOrder = (isPaid: boolean) => {
  const count = useAppSelector(activeOrders.selectors.selectTotalDocs);
  const fetchOrders = useAction(activeOrders.creators.fetch);
  // The count before the payment, or else the first one that is known after it.
  const [baseline, setBaseline] = useState(count);
  if (baseline !== count && (!isPaid || baseline === undefined)) {
    setBaseline(count);
  }

  const isWaiting = isPaid && count === baseline;
  useEffect(() => {
    if (!isWaiting) {
      return;
    }
    fetchOrders();
    const timer = setInterval(() => fetchOrders(), POLL_INTERVAL);
    return () => clearInterval(timer);
  }, [isWaiting]);
};
