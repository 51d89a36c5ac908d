import type { AppState } from '@/state/kit';
import { order } from '@/state/orders/order';
import { setOrderCard } from '@/state/orders/requests';

/** The order is being fetched, or given another card. */
export const selectIsOrderChanging = (state: AppState, orderId: string) =>
  !!order.selectors.selectItemLoading(state, orderId) ||
  setOrderCard.selectors.selectLoading(state);
