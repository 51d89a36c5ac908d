import { SIGN_OUT } from './actionTypes';
import type { Action, Handlers, Reducer } from './types';

export type ReducerOptions = { dontResetOnLogoutSuccess?: boolean };

/** Merges the changes into the state; returns the same object if nothing changed. */
const merge = <State>(state: State, changes: Partial<State>): State => {
  for (const field in changes) {
    if (!Object.is(state[field], changes[field]) || !(field in (state as object))) {
      return { ...state, ...changes };
    }
  }
  return state;
};

/**
 * A slice's reducer: a table from action type to handler. A handler returns only the fields that it
 * changes. Signing out brings the initial state back, unless the slice is marked to survive it.
 */
export const createReducer = <State>(
  initialState: State,
  handlers: Handlers<State>,
  { dontResetOnLogoutSuccess = false }: ReducerOptions = {},
): Reducer<State> => {
  const reduce = (state: State = initialState, action: Action): State => {
    if (action.type === SIGN_OUT && !dontResetOnLogoutSuccess) {
      return initialState;
    }
    const handler = Object.hasOwn(handlers, action.type) ? handlers[action.type] : undefined;
    if (!handler) {
      return state;
    }
    const changes = handler(state, action as never);
    return changes ? merge(state, changes) : state;
  };
  const handledTypes = new Set(Object.keys(handlers));
  if (!dontResetOnLogoutSuccess) {
    handledTypes.add(SIGN_OUT);
  }
  return Object.assign(reduce, { initialState, handledTypes: [...handledTypes] });
};
