import { useAppSelector } from '@/hooks/core/store';
import type { AppState } from '@/state/kit';

/** Reads an order that a component is given. For the route's order there is `useOrderSelector`. */
export const useOrderValue = <Value>(
  select: (state: AppState, orderId: string) => Value,
  orderId: string,
) => useAppSelector(state => select(state, orderId));
