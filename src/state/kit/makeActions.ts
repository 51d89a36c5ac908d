import { toActionKey } from './actionTypes';
import type { Action, Handlers } from './types';

export type ActionHandler<State> = (state: State, payload: never) => Partial<State> | undefined;

type GetType = (action: string) => string;

/** The types and creators of a slice's actions. */
export const makeTypesAndCreators = (actions: readonly string[], getType: GetType) => {
  const types: Record<string, string> = {};
  const creators: Record<string, (payload?: unknown, meta?: unknown) => Action> = {};
  for (const action of actions) {
    const type = getType(action);
    types[toActionKey(action)] = type;
    creators[action] = (payload, meta) => ({ type, payload, meta });
  }
  return { types, creators };
};

/** What a slice's own actions change, by their types. */
export const makeActionHandlers = <State>(
  actions: Readonly<Record<string, ActionHandler<State>>>,
  getType: GetType,
): Handlers<State> =>
  Object.fromEntries(
    Object.entries(actions).map(([action, handle]) => [
      getType(action),
      (state: State, { payload }: Action<never>) => handle(state, payload as never),
    ]),
  );
