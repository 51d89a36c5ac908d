import { type ActionKey, actionType, makeApiMountPoint } from './actionTypes';
import type { Creator } from './createLocalSlice';
import { createReducer } from './createReducer';
import { type FetchEpic, makeFetchEpics } from './fetchEpics';
import {
  type ErrorAction,
  type FetchMeta,
  type FetchOptions,
  type FetchPayload,
  type FetchState,
  type FetchTypes,
  makeFetchHandlers,
  makeFetchSelectors,
  readEnd,
  readIsLoading,
  type UpdateAction,
} from './fetchState';
import { announce } from './madeSlices';
import { type ActionHandler, makeActionHandlers, makeTypesAndCreators } from './makeActions';
import type { Schema, Stored } from './normalize';
import type { Action, AppState, Handlers, Persistence, Reducer } from './types';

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

type Options<Request, Answer, L, G, State, Actions> = {
  /** The slice's requests, made by `createFetchEpics`. Without them it only keeps what others fetch. */
  createEpics?: (types: FetchTypes) => readonly FetchEpic<Request, Answer, L>[];
  /** Keeps one outcome a group: the group of a request, from what it asks for. */
  getGroupKey?: G;
  initialState?: Partial<State>;
  /** Further actions of the slice's own, each with what it changes. */
  actions?: { [Name in keyof Actions]: Actions[Name] & ActionHandler<NoInfer<State>> };
  /** What the slice does on other slices' actions, by their type text. */
  extendReducer?: () => Handlers<State>;
  /** The stored data is exactly the latest answer, never mixed with the one before. */
  resetListOnFetch?: boolean;
  /** Pages come as `_embedded.items`. A first page ends the wait for a further one: see `droppedBy`. */
  deprecatedHal?: boolean;
  persisted?: Persistence;
};

type DataOptions<Data> = {
  /**
   * For a list of ids: whether more follow on a page. A further page then replaces the paging facts
   * and adds no id twice, and one that was asked for before the first page was asked for again is
   * dropped. A new first page leaves the further ones that still follow on it; `reset` drops them.
   */
  getHasMore?: (page: Data) => boolean;
  /**
   * Lets a first load show what it gets though a change of what it `reads` is under way, and ask
   * again when that has ended. Joins the early answer to what the change has put into the slice.
   */
  joinEarly?: (early: Data, held: Data | null | undefined) => Data;
};

/** A request needs no payload when the server needs no data. */
type FetchArguments<Request, Answer> = undefined extends Request
  ? [payload?: FetchOptions<Answer> & { data?: Request; meta?: FetchMeta }, meta?: FetchMeta]
  : [payload: FetchPayload<Request, Answer>, meta?: FetchMeta];

type Creators<Request, Answer, Actions> = {
  fetch: (...args: FetchArguments<Request, Answer>) => Action;
  fetchMore: (...args: FetchArguments<Request, Answer>) => Action;
  reset: () => Action;
  /** With `data` null it clears a stored failure. Other slices react as to a real one. */
  setError: (payload: ErrorAction['payload']) => Action;
  updateData: (records: UpdateAction['payload']) => Action;
} & { [Name in keyof Actions]: Creator<Actions[Name]> };

const build = <Request, Answer, L, G, Data, IsGrouped extends boolean, Actions>(
  name: string,
  {
    createEpics,
    getGroupKey,
    initialState,
    actions = {} as never,
    extendReducer,
    resetListOnFetch,
    deprecatedHal,
    getHasMore,
    joinEarly,
    persisted,
  }: Options<Request, Answer, L, G, FetchState<Data, IsGrouped>, Actions> & DataOptions<Data>,
) => {
  const mountPoint = makeApiMountPoint(name);
  const getType = (action: string) => actionType(name, action);
  const { types, creators } = makeTypesAndCreators(
    [...ACTIONS, ...(joinEarly ? ['setEarlyData'] : []), ...Object.keys(actions)],
    getType,
  );
  const fetchTypes = types as unknown as FetchTypes & {
    readonly [Name in keyof Actions & string as ActionKey<Name>]: string;
  };
  const initial = { data: undefined, loading: undefined, error: undefined, ...initialState };
  const groups = { getGroupKey: getGroupKey as ((data: never) => unknown) | undefined };
  const lists = {
    selectEnd: (state: AppState, groupKey: unknown) => readEnd(state[mountPoint], groupKey),
    selectIsLoading: (state: AppState, groupKey: unknown) =>
      readIsLoading(state[mountPoint], groupKey),
  };
  return announce({
    mountPoint,
    types: fetchTypes,
    creators: creators as unknown as Creators<Request, Answer, Actions>,
    reducer: createReducer(initial as Fields, {
      ...makeActionHandlers<Fields>(actions, getType),
      ...(extendReducer?.() as Handlers<Fields> | undefined),
      ...makeFetchHandlers({
        types: fetchTypes,
        initialState: initial,
        ...groups,
        resetListOnFetch,
        deprecatedHal,
        getHasMore,
        joinEarly,
      }),
    }) as unknown as Reducer<FetchState<Data, IsGrouped>>,
    selectors: makeFetchSelectors<Data, IsGrouped>(mountPoint),
    epics: (createEpics?.(fetchTypes) ?? []).flatMap(epic =>
      makeFetchEpics(epic, { ...groups, ...lists }),
    ),
    ...(persisted && { persisted }),
  });
};

type NoActions = Record<never, never>;

type SliceOptions<Request, Answer, L, IsGrouped extends boolean, Actions, G> = Options<
  Request,
  Answer,
  L,
  G,
  FetchState<Stored<Answer, L>, IsGrouped>,
  Actions
> &
  DataOptions<Stored<Answer, L>>;

type FetchSlice<Request, Answer, L, IsGrouped extends boolean, Actions> = ReturnType<
  typeof build<Request, Answer, L, unknown, Stored<Answer, L>, IsGrouped, Actions>
>;

/**
 * A slice that asks the server for something and keeps the outcome. With `getGroupKey` it keeps one
 * outcome a group; write that after `createEpics`, which tells the compiler what a request is.
 */
export function createFetchSlice<Request, Answer, L = undefined, Actions = NoActions>(
  name: string,
  options?: SliceOptions<Request, Answer, L, false, Actions, undefined>,
): FetchSlice<Request, Answer, L, false, Actions>;
export function createFetchSlice<Request, Answer, L = undefined, Actions = NoActions>(
  name: string,
  options: SliceOptions<Request, Answer, L, true, Actions, GroupKey<Request>> & {
    getGroupKey: GroupKey<Request>;
  },
): FetchSlice<Request, Answer, L, true, Actions>;
export function createFetchSlice<Request, Answer, L, Actions>(
  name: string,
  options: SliceOptions<Request, Answer, L, boolean, Actions, unknown> = {},
) {
  return build<Request, Answer, L, unknown, Stored<Answer, L>, boolean, Actions>(name, options);
}

type TableOptions<Request, Answer, Item, Actions> = Options<
  Request,
  Answer,
  unknown,
  GroupKey<Request>,
  FetchState<Item, true>,
  Actions
> & {
  /** The records that this table keeps. */
  schema: Schema<Item>;
};

/** The table that keeps every record of one kind by its id. It may also fetch a single one. */
export const createTableSlice = <Request, Answer, Item extends object, Actions = NoActions>(
  name: string,
  { schema: _schema, ...options }: TableOptions<Request, Answer, Item, Actions>,
) =>
  build<Request, Answer, unknown, GroupKey<Request>, Item, true, Actions>(name, {
    getGroupKey: String,
    ...options,
  });
