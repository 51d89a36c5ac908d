import { useAppSelector } from '@/hooks/core/store';
import type { AppState } from '@/state/kit';

/** One value that the store holds about a size, e.g. `useSizeValue(selectStock, productId)`. */
export const useSizeValue = <Id, Value>(select: (state: AppState, id: Id) => Value, id: Id) =>
  useAppSelector(state => select(state, id));
