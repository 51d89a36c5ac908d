import type { Action } from './types';

export type Batch = Action<readonly Action[], { batch: true }>;

/** The type of the batch in which an action arrives. A pipeline that starts with it finds all in the store. */
export const batchType = (type: string) => `${type} (batched)`;

/** Several actions that the store takes in one go. Only its reducer sees what is inside. */
export const batch = (type: string, actions: readonly Action[]): Batch => ({
  type: batchType(type),
  payload: actions,
  meta: { batch: true },
});

export const isBatch = (action: Action): action is Batch & { payload: readonly Action[] } =>
  (action.meta as { batch?: unknown } | undefined)?.batch === true && Array.isArray(action.payload);
