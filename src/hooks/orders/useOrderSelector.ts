import { useRouteParams } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import type { AppState } from '@/state/kit';
import { ORDER_ID_NAVIGATION_PARAM } from '@/state/orders/constants';

/** Reads the store for the order that the screen was opened with. */
export const useOrderSelector = <Value>(
  select: (state: AppState, orderId: string | undefined) => Value,
) => {
  const orderId = useRouteParams()?.[ORDER_ID_NAVIGATION_PARAM];
  return useAppSelector(state => select(state, typeof orderId === 'string' ? orderId : undefined));
};
