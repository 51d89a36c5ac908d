import { type ActionKey, actionType, makeApiMountPoint, toActionKey } from './actionTypes';
import { createReducer } from './createReducer';
import { type FetchEpic, type FetchTypes, makeFetchEpic } from './fetchEpics';
import {
  type FetchMeta,
  type FetchOptions,
  type FetchPayload,
  type FetchState,
  makeFetchHandlers,
  makeFetchSelectors,
  type UpdateAction,
} from './fetchState';
import type { Schema, Stored } from './normalize';
import type { Action, Handlers, Persistence, Reducer } from './types';

const ACTIONS = [
  'fetch',
  'fetchMore',
  'setData',
  'setMoreData',
  'setEntity',
  'setError',
  'reset',
  'updateData',
  'cancel',
] as const;

type Fields = Readonly<Record<string, unknown>>;

type GroupKey<Request> = (data: Request) => string | null | undefined;

type Options<Request, Answer, L, G, State, Extra extends string> = {
  /** The slice's requests, made by `createFetchEpics`. Without them it only keeps what others fetch. */
  createEpics?: (types: FetchTypes) => readonly FetchEpic<Request, Answer, L>[];
  /** Keeps one outcome a group: the group of a request, from what it asks for. */
  getGroupKey?: G;
  initialState?: Partial<State>;
  /** Further actions of the slice's own. */
  actions?: Readonly<Record<Extra, null>>;
  /** Handlers for the further actions and for those of other slices. */
  extendReducer?: (
    types: FetchTypes & Readonly<Record<ActionKey<Extra>, string>>,
  ) => Handlers<State>;
  /** The stored data is exactly the latest answer, never mixed with the one before. */
  resetListOnFetch?: boolean;
  /** Pages come as `_embedded.items`. */
  deprecatedHal?: boolean;
  persisted?: Persistence;
};

/** A request needs no payload when the server needs no data. */
type FetchArguments<Request, Answer> = undefined extends Request
  ? [payload?: FetchOptions<Answer> & { data?: Request; meta?: FetchMeta }, meta?: FetchMeta]
  : [payload: FetchPayload<Request, Answer>, meta?: FetchMeta];

type Creators<Request, Answer, Extra extends string> = {
  fetch: (...args: FetchArguments<Request, Answer>) => Action;
  fetchMore: (...args: FetchArguments<Request, Answer>) => Action;
  reset: () => Action;
  updateData: (records: UpdateAction['payload']) => Action;
} & Record<Extra, (payload?: unknown, meta?: unknown) => Action>;

const build = <Request, Answer, L, G, Data, IsGrouped extends boolean, Extra extends string>(
  name: string,
  {
    createEpics,
    getGroupKey,
    initialState,
    actions,
    extendReducer,
    resetListOnFetch,
    deprecatedHal,
    persisted,
  }: Options<Request, Answer, L, G, FetchState<Data, IsGrouped>, Extra>,
) => {
  const mountPoint = makeApiMountPoint(name);
  const types: Record<string, string> = {};
  const creators: Record<string, (payload?: unknown, meta?: unknown) => Action> = {};
  for (const action of [...ACTIONS, ...Object.keys(actions ?? {})]) {
    const type = actionType(name, action);
    types[toActionKey(action)] = type;
    creators[action] = (payload, meta) => ({ type, payload, ...(meta ? { meta } : undefined) });
  }

  const fetchTypes = types as unknown as FetchTypes & Readonly<Record<ActionKey<Extra>, string>>;
  const initial = { data: undefined, loading: undefined, error: undefined, ...initialState };
  const groups = { getGroupKey: getGroupKey as ((data: never) => unknown) | undefined };
  return {
    mountPoint,
    types: fetchTypes,
    creators: creators as unknown as Creators<Request, Answer, Extra>,
    reducer: createReducer(initial as Fields, {
      ...(extendReducer?.(fetchTypes) as Handlers<Fields> | undefined),
      ...makeFetchHandlers({
        types: fetchTypes,
        initialState: initial,
        ...groups,
        resetListOnFetch,
        deprecatedHal,
      }),
    }) as unknown as Reducer<FetchState<Data, IsGrouped>>,
    selectors: makeFetchSelectors<Data, IsGrouped>(mountPoint),
    epics: (createEpics?.(fetchTypes) ?? []).map(epic => makeFetchEpic(epic, groups)),
    ...(persisted && { persisted }),
  };
};

/** A slice that asks the server for something and keeps the outcome. */
export const createFetchSlice = <
  Request,
  Answer,
  L = undefined,
  G extends GroupKey<Request> | undefined = undefined,
  Extra extends string = never,
>(
  name: string,
  options: Options<
    Request,
    Answer,
    L,
    G,
    FetchState<Stored<Answer, L>, G extends undefined ? false : true>,
    Extra
  > = {},
) =>
  build<Request, Answer, L, G, Stored<Answer, L>, G extends undefined ? false : true, Extra>(
    name,
    options,
  );

type TableOptions<Request, Answer, Item, Extra extends string> = Options<
  Request,
  Answer,
  unknown,
  GroupKey<Request>,
  FetchState<Item, true>,
  Extra
> & {
  /** The records that this table keeps. */
  schema: Schema<Item>;
};

/** The table that keeps every record of one kind by its id. It may also fetch a single one. */
export const createTableSlice = <
  Request,
  Answer,
  Item extends object,
  Extra extends string = never,
>(
  name: string,
  { schema: _schema, ...options }: TableOptions<Request, Answer, Item, Extra>,
) =>
  build<Request, Answer, unknown, GroupKey<Request>, Item, true, Extra>(name, {
    getGroupKey: String,
    ...options,
  });
