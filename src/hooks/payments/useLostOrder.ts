import { useRef } from 'react';
import { useAction, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { activeOrders } from '@/state/orders/activeOrders';

/**
 * A failed order may exist all the same, with only the answer lost. The active orders tell, and
 * until they have, no other order goes out.
 */
export const useLostOrder = (onFound: () => void) => {
  const getState = useGetState();
  const fetchOrders = useAction(activeOrders.creators.fetch);
  const doubt = useRef<{ countBefore: number }>(undefined);

  const look = (onAbsent?: () => void, onError?: () => void) => {
    doubt.current ??= {
      countBefore: activeOrders.selectors.selectTotalDocs(getState()) ?? Infinity,
    };
    const { countBefore } = doubt.current;
    fetchOrders({
      showErrorNotification: !!onAbsent,
      onError,
      onSuccess: ({ meta }) => {
        if ((meta?.totalDocs ?? 0) > countBefore) {
          onFound();
        } else {
          doubt.current = undefined;
          onAbsent?.();
        }
      },
    });
  };

  return {
    lookForOrder: useEvent(() => look()),
    /** Sends at once when nothing is in doubt. `onError` when the list still can't be read. */
    sendUnlessFound: useEvent((send: () => void, onError?: () => void) =>
      doubt.current ? look(send, onError) : send(),
    ),
  };
};
