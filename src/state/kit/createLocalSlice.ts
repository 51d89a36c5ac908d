import { type ActionKey, makeStateMountPoint, stateActionType } from './actionTypes';
import { createReducer } from './createReducer';
import { announce } from './madeSlices';
import { type ActionHandler, makeActionHandlers, makeTypesAndCreators } from './makeActions';
import type { Action, AppState, Handlers, Persistence } from './types';

export type Creator<Handler> = Handler extends (state: never, ...args: infer Args) => unknown
  ? Args extends [infer Payload]
    ? (payload: Payload, meta?: unknown) => Action<Payload>
    : Args extends [(infer Payload)?]
      ? (payload?: Payload, meta?: unknown) => Action<Payload>
      : () => Action<undefined>
  : never;

type Selector<State> = (slice: State, ...args: never[]) => unknown;
type StoreSelector<S> = S extends (slice: never, ...args: infer Args) => infer Result
  ? (state: AppState, ...args: Args) => Result
  : never;

type Options<State, Actions, Selectors> = {
  initialState: State;
  /** The slice's own actions, each with what it changes. */
  actions: { [Name in keyof Actions]: Actions[Name] & ActionHandler<NoInfer<State>> };
  /** What the slice does on other slices' actions, by their type text. */
  reactions?: Handlers<NoInfer<State>>;
  /** Each reads the slice's own state; the slice offers it over the whole store. */
  selectors?: { [Name in keyof Selectors]: Selectors[Name] & Selector<NoInfer<State>> };
  dontResetOnLogoutSuccess?: boolean;
  persisted?: Persistence;
};

/** An action that changes nothing here: other slices and hooks react to it. */
export const signal =
  <Payload = void>() =>
  (_state: unknown, _payload: Payload): undefined =>
    undefined;

/** A slice that makes no requests: what the phone itself knows. */
export const createLocalSlice = <State, Actions, Selectors = Record<never, never>>(
  name: string,
  {
    initialState,
    actions,
    reactions,
    selectors,
    dontResetOnLogoutSuccess,
    persisted,
  }: Options<State, Actions, Selectors>,
) => {
  const mountPoint = makeStateMountPoint(name);
  const getType = (action: string) => stateActionType(name, action);
  const { types, creators } = makeTypesAndCreators(Object.keys(actions), getType);
  const handlers = { ...reactions, ...makeActionHandlers<State>(actions, getType) };

  const selectState = (state: AppState) => (state[mountPoint] ?? initialState) as State;
  const overStore: Record<string, unknown> = { selectState };
  for (const [key, select] of Object.entries<Selector<State>>(selectors ?? {})) {
    overStore[key] = (state: AppState, ...args: never[]) => select(selectState(state), ...args);
  }

  return announce({
    mountPoint,
    types: types as { [Name in keyof Actions & string as ActionKey<Name>]: string },
    creators: creators as unknown as { [Name in keyof Actions]: Creator<Actions[Name]> },
    reducer: createReducer<State>(initialState, handlers, { dontResetOnLogoutSuccess }),
    selectors: overStore as { selectState: (state: AppState) => State } & {
      [Name in keyof Selectors]: StoreSelector<Selectors[Name]>;
    },
    ...(persisted && { persisted }),
  });
};
