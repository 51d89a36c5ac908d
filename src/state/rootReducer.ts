import type { Action, AppState } from './kit';
import { isBatch } from './kit/batch';
import type { SliceCore } from './kit/types';

export const PUT = '@STORE_PUT';

/** Merges states into the store, by mount point. */
export const put = (states: Readonly<Record<string, object>>): Action => ({
  type: PUT,
  payload: states,
});

const putStates = (state: AppState, states: Readonly<Record<string, object>>): AppState => ({
  ...state,
  ...Object.fromEntries(
    Object.entries(states).map(([mountPoint, fields]) => [
      mountPoint,
      { ...(state[mountPoint] as object | undefined), ...fields },
    ]),
  ),
});

/**
 * Joins the slices. An action reaches only the reducers that list its type, looked up in a table:
 * with hundreds of slices, asking each of them would cost more than the change itself.
 */
export const createRootReducer = () => {
  const byType = new Map<string, SliceCore[]>();

  const reduceOne = (state: AppState, action: Action): AppState => {
    if (isBatch(action)) {
      return action.payload.reduce(reduceOne, state);
    }
    let next: Record<string, unknown> | undefined;
    for (const { mountPoint, reducer } of byType.get(action.type) ?? []) {
      const old = state[mountPoint];
      const changed: unknown = reducer(old as undefined, action);
      if (changed !== old) {
        next ??= { ...state };
        next[mountPoint] = changed;
      }
    }
    return next ?? state;
  };

  return {
    reduce: (state: AppState = {}, action: Action): AppState =>
      action.type === PUT
        ? putStates(state, action.payload as Record<string, object>)
        : reduceOne(state, action),
    /** From now on these slices take part. */
    add: (slices: readonly SliceCore[]) => {
      for (const slice of slices) {
        for (const type of slice.reducer.handledTypes) {
          byType.set(type, [...(byType.get(type) ?? []), slice]);
        }
      }
    },
  };
};
