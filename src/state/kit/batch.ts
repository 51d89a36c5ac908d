import type { Action } from './types';

export type Batch = Action<readonly Action[], { batch: true }>;

/** Several actions that the store takes in one go. Only its reducer sees what is inside. */
export const batch = (type: string, actions: readonly Action[]): Batch => ({
  type: `${type} (batched)`,
  payload: actions,
  meta: { batch: true },
});

export const isBatch = (action: Action): action is Batch & { payload: readonly Action[] } =>
  (action.meta as { batch?: unknown } | undefined)?.batch === true && Array.isArray(action.payload);
