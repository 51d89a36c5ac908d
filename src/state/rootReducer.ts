import type { Action, AppState, Slice } from './kit';
import { isBatch } from './kit/batch';

export const RESTORE = '@PERSISTENCE_RESTORE';

/**
 * Joins the slices. An action reaches only the reducers that list its type, looked up in a table:
 * with hundreds of slices, asking each of them would cost more than the change itself.
 */
export const createRootReducer = (slices: readonly Slice[]) => {
  const ordered = [...slices].sort((a, b) => (a.mountPoint < b.mountPoint ? -1 : 1));
  const initialState: AppState = Object.fromEntries(
    ordered.map(({ mountPoint, reducer }) => [mountPoint, reducer.initialState]),
  );
  const byType = new Map<string, Slice[]>();
  for (const slice of ordered) {
    for (const type of slice.reducer.handledTypes) {
      const listeners = byType.get(type);
      if (listeners) {
        listeners.push(slice);
      } else {
        byType.set(type, [slice]);
      }
    }
  }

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

  const restore = (state: AppState, stored: Record<string, object>): AppState => ({
    ...state,
    ...Object.fromEntries(
      Object.entries(stored).map(([mountPoint, fields]) => [
        mountPoint,
        { ...(state[mountPoint] as object), ...fields },
      ]),
    ),
  });

  return (state: AppState = initialState, action: Action): AppState =>
    action.type === RESTORE
      ? restore(state, action.payload as Record<string, object>)
      : reduceOne(state, action);
};
