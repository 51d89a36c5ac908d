import { setTimeout as pause } from 'node:timers/promises';
import type { AppState } from '@/state/kit';
import { eventually, type startApp } from './startApp';

const getIsLoading = (slice: unknown): boolean => {
  const { loading } = Object(slice) as { loading?: unknown };
  return (
    loading === true ||
    (Object(loading) === loading && Object.values(Object(loading)).includes(true))
  );
};

/** The slices that wait for an answer. */
const getBusy = (state: AppState) =>
  Object.entries(state).flatMap(([name, slice]) => (getIsLoading(slice) ? [name] : []));

/** Until nothing is asked for any more, tries included. */
export const settle = async ({ store }: Pick<Awaited<ReturnType<typeof startApp>>, 'store'>) => {
  for (let calm = 0; calm < 3; ) {
    await eventually(() => expect(getBusy(store.getState())).toEqual([]));
    await pause(20);
    calm = getBusy(store.getState()).length > 0 ? 0 : calm + 1;
  }
};
