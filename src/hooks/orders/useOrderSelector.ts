import { useRouteParams } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import type { AppState } from '@/state/kit';
import { ORDER_ID_NAVIGATION_PARAM } from '@/state/orders/constants';

/** The order that the screen was opened with. Empty when it was opened without one. */
export const useOrderId = () => {
  const orderId = useRouteParams()?.[ORDER_ID_NAVIGATION_PARAM];
  return typeof orderId === 'string' ? orderId : '';
};

/** Reads the store for the order that the screen was opened with. */
export const useOrderSelector = <Value>(select: (state: AppState, orderId: string) => Value) => {
  const orderId = useOrderId();
  return useSelectorFor(select, orderId);
};
