import { useAppSelector } from '@/hooks/core/store';
import type { AppState } from '@/state/kit';

/** One fact of a show, by one of the `live` slice's selectors. */
export const useShow = <Id, Value>(select: (state: AppState, liveId: Id) => Value, liveId: Id) =>
  useAppSelector(state => select(state, liveId));
