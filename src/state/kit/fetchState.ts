import { mergeMapsOfRecords, setDataImmutable } from './immutable';
import type { Action, AppState, Handlers } from './types';

/** A value of the whole slice, or, for a slice that groups its requests, one for each group. */
export type Grouped<Value, IsGrouped> = IsGrouped extends true
  ? Readonly<Record<string, Value>>
  : Value;

export type FetchState<Data = unknown, IsGrouped = boolean> = {
  data?: Grouped<Data, IsGrouped> | null;
  /** Nothing until the first request. */
  loading?: Grouped<boolean, IsGrouped> | null;
  loadingMore?: Grouped<boolean, IsGrouped>;
  /** Whether an early answer has come: see `joinEarly`. */
  isEarly?: Grouped<boolean, IsGrouped>;
  /** The server's refusal, or the kind of the problem. */
  error?: Grouped<unknown, IsGrouped> | null;
};

/** How a request ended. Nothing comes of one that is `dropped`, as when the customer has signed out. */
export type Outcome<Answer> =
  | { kind: 'done'; answer: Answer; isRepeated?: boolean }
  | {
      kind: 'failed';
      failure: unknown;
      /** The kind of failure, also where `failure` is what the server or a gateway said. */
      problem?: string | null;
    }
  | { kind: 'dropped' };

export type FetchOptions<Answer> = {
  /** Called once in any case, when the store holds what came of the request. */
  onOutcome?: (outcome: Outcome<Answer>) => void;
  onSuccess?: (answer: Answer) => void;
  onError?: (failure: unknown) => void;
  successNotification?: { title: string; body?: string };
  showErrorNotification?: boolean;
};

export type FetchMeta = {
  /** Send the request again once the server can be reached. */
  retry?: boolean;
  [field: string]: unknown;
};

export type FetchPayload<Request, Answer = unknown> = FetchOptions<Answer> & {
  data: Request;
  meta?: FetchMeta;
};

export type FetchAction<Request = unknown> = Action<FetchPayload<Request>, FetchMeta>;

export type ResultAction<Data = unknown, Request = unknown> = {
  type: string;
  payload: {
    data: Data;
    groupKey?: unknown;
    /** A later change has touched one of its records, which the store keeps as it was. */
    isOvertaken?: boolean;
  };
  /** What was asked for. */
  request: { payload: Request };
  meta: FetchMeta;
};

export type ErrorAction<Request = unknown> = {
  type: string;
  payload: {
    data: unknown;
    groupKey?: unknown;
    /** The failure's kind, also where `data` is what the server said. */
    problem?: string | null;
    /** It will be sent again by itself, so what it has shown may stay. */
    isWaiting?: boolean;
  };
  request: FetchAction<Request>;
};

export type UpdateAction<Item = object> = {
  type: string;
  payload: Readonly<Record<string, Partial<Item>>>;
  moduleKey?: string;
};

type Fields = Readonly<Record<string, unknown>>;
type State = Readonly<Record<string, unknown>>;

const toFields = (value: unknown) => (value ?? {}) as Fields;
const toList = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

const read = (state: State, field: string, groupKey: unknown) =>
  typeof groupKey === 'string' ? toFields(state[field])[groupKey] : state[field];

/** Where a group's list ends: the server's own mark of that, or else the last item. */
export const readEnd = (state: unknown, groupKey: unknown) => {
  const page = toFields(read(toFields(state), 'data', groupKey));
  const { data = toFields(page._embedded).items, nextPageParams } = page;
  const last = toList(data).at(-1);
  return nextPageParams ?? toFields(last).id ?? last;
};

export const readIsLoading = (state: unknown, groupKey: unknown) =>
  read(toFields(state), 'loading', groupKey) === true;

/** Writes a value for its group, or for the whole slice when the key is no text. */
const write = (state: State, field: string, groupKey: unknown, value: unknown) =>
  typeof groupKey !== 'string'
    ? value
    : Object.is(read(state, field, groupKey), value)
      ? state[field]
      : { ...toFields(state[field]), [groupKey]: value };

type PageRequest = { first?: boolean; backward?: boolean } | undefined;

const joinPages = (old: unknown, result: unknown, request: unknown) => {
  const { first, backward } = (request ?? {}) as NonNullable<PageRequest>;
  const page = toFields(result);
  const items = toList(page.data);
  const oldItems = toList(toFields(old).data);
  return {
    ...toFields(old),
    ...(backward ? { isLastBackward: page.isLast } : page),
    data: first || backward ? [...items, ...oldItems] : [...oldItems, ...items],
  };
};

/** The last page may name no next one. So of the old paging facts only those of the other end stay. */
const joinLinkedPages: typeof joinPages = (old, page, request) => {
  const { data, isLastBackward } = toFields(old);
  const held = (request as PageRequest)?.backward ? old : { data, isLastBackward };
  const joined = joinPages(held, page, request);
  return { ...joined, data: [...new Set(joined.data)] };
};

type GetHasMore = (page: never) => boolean;

/**
 * What a new first page makes of a list. Further pages stay if they still follow on it, so that whoever
 * comes back to the list finds their place. From a list that was read to its end, the paging starts
 * again: there may be more by now.
 */
const joinFirstPage = (old: unknown, page: unknown, getHasMore: GetHasMore) => {
  const held = toList(toFields(old).data);
  const items = toList(toFields(page).data);
  const fresh = new Set(items);
  const end = held.indexOf(items.at(-1)) + 1;
  const followsOn = end > 0 && held.slice(0, end).every(id => fresh.has(id));
  if (held.length <= items.length || !followsOn || !getHasMore(page as never)) {
    return page;
  }
  const further = held.slice(end).filter(id => !fresh.has(id));
  // Nothing stands before a first page.
  const { isLastBackward: _, ...facts } = toFields(getHasMore(old as never) ? old : page);
  return { ...facts, data: [...items, ...further] };
};

const joinHalPages = (old: unknown, result: unknown) => {
  const getItems = (page: unknown) => toList(toFields(toFields(page)._embedded).items);
  return {
    ...toFields(old),
    ...toFields(result),
    _embedded: { items: [...getItems(old), ...getItems(result)] },
  };
};

export type FetchTypes = Readonly<
  Record<
    | 'FETCH'
    | 'FETCH_MORE'
    | 'SET_DATA'
    | 'SET_MORE_DATA'
    | 'SET_ENTITY'
    | 'SET_ERROR'
    | 'UPDATE_DATA'
    | 'RESET'
    | 'CANCEL',
    string
  >
> & { readonly SET_EARLY_DATA?: string };

type Options = {
  types: FetchTypes;
  initialState: State;
  getGroupKey?: (data: never) => unknown;
  resetListOnFetch?: boolean;
  deprecatedHal?: boolean;
  getHasMore?: GetHasMore;
  joinEarly?: (early: never, held: never) => unknown;
};

export const makeFetchHandlers = ({
  types,
  initialState,
  getGroupKey,
  resetListOnFetch,
  deprecatedHal,
  getHasMore,
  joinEarly,
}: Options): Handlers<State> => {
  const join = getHasMore ? joinLinkedPages : deprecatedHal ? joinHalPages : joinPages;
  const start = (flags: Readonly<Record<string, boolean>>) => {
    return (state: State, { payload }: FetchAction) => {
      const groupKey = getGroupKey && String(getGroupKey(payload?.data as never));
      return Object.fromEntries(
        Object.entries(flags).map(([field, flag]) => [field, write(state, field, groupKey, flag)]),
      );
    };
  };
  const end = (state: State, { payload }: ResultAction | ErrorAction, error: unknown) => ({
    loading: write(state, 'loading', payload.groupKey, false),
    error: write(state, 'error', payload.groupKey, error),
  });
  const endMore = (state: State, action: ResultAction | ErrorAction, error: unknown) => ({
    ...end(state, action, error),
    loadingMore: write(state, 'loadingMore', action.payload.groupKey, false),
  });

  return {
    [types.FETCH]: start({
      loading: true,
      ...((getHasMore || deprecatedHal) && { loadingMore: false }),
    }),
    [types.FETCH_MORE]: start({ loading: true, loadingMore: true }),
    [types.SET_DATA]: (state, action: ResultAction) => {
      const { data, groupKey } = action.payload;
      const old = read(state, 'data', groupKey);
      const next = getHasMore ? joinFirstPage(old, data, getHasMore) : data;
      const result = resetListOnFetch ? next : setDataImmutable(old, next);
      return { data: write(state, 'data', groupKey, result), ...end(state, action, undefined) };
    },
    [types.SET_MORE_DATA]: (state, action: ResultAction) => {
      const { data, groupKey } = action.payload;
      if (getHasMore && !read(state, 'loadingMore', groupKey)) {
        return undefined;
      }
      const joined = join(read(state, 'data', groupKey), data, action.request.payload);
      return { data: write(state, 'data', groupKey, joined), ...endMore(state, action, undefined) };
    },
    ...(types.SET_EARLY_DATA && {
      [types.SET_EARLY_DATA]: (state: State, { payload: { data, groupKey } }: ResultAction) => {
        const joined = joinEarly?.(data as never, read(state, 'data', groupKey) as never);
        return {
          data: write(state, 'data', groupKey, joined),
          isEarly: write(state, 'isEarly', groupKey, true),
        };
      },
    }),
    // The record itself comes with the update of its table.
    [types.SET_ENTITY]: (state, action: ResultAction) => end(state, action, undefined),
    [types.SET_ERROR]: (state, action: ErrorAction) => endMore(state, action, action.payload.data),
    [types.UPDATE_DATA]: (state, { payload }: UpdateAction) => ({
      data: mergeMapsOfRecords(state.data as Record<string, object> | undefined, payload),
    }),
    [types.CANCEL]: (state, { payload }: Required<Action<{ groupKey?: unknown }>>) => ({
      loading: write(state, 'loading', payload.groupKey, false),
      ...(read(state, 'loadingMore', payload.groupKey) === true && {
        loadingMore: write(state, 'loadingMore', payload.groupKey, false),
      }),
    }),
    [types.RESET]: () => initialState,
  };
};

type ItemOf<Data> = Data extends Readonly<Record<string, infer Item>> ? Item : never;

export const makeFetchSelectors = <Data, IsGrouped extends boolean>(mountPoint: string) => {
  type Value = Grouped<Data, IsGrouped>;
  type Item = IsGrouped extends true ? Data : ItemOf<Data>;
  const selectState = (state: AppState) =>
    state[mountPoint] as FetchState<Data, IsGrouped> | undefined;
  const selectField =
    <Result>(field: keyof FetchState) =>
    (state: AppState) =>
      selectState(state)?.[field] as Result | undefined;
  const selectOfGroup =
    <Result>(field: keyof FetchState) =>
    (state: AppState, key: string | null | undefined) =>
      toFields(selectState(state)?.[field])[key ?? ''] as Result | undefined;

  const selectData = selectField<Value>('data');
  const selectLoading = selectField<Grouped<boolean, IsGrouped>>('loading');
  const selectItemLoading = selectOfGroup<boolean>('loading');
  const selectItem = selectOfGroup<Item>('data');
  const selectError = selectField<unknown>('error');
  const selectItemError = selectOfGroup<unknown>('error');
  return {
    selectState,
    selectData,
    selectMeta: (state: AppState) => toFields(selectData(state)).meta,
    selectItem,
    selectLoading,
    /** A slice that never asked counts as loading: the first render shows its placeholder. */
    selectPositiveLoading: (state: AppState) => selectLoading(state) ?? true,
    selectLoadingMore: selectField<Grouped<boolean, IsGrouped>>('loadingMore'),
    selectIsEarly: selectField<Grouped<boolean, IsGrouped>>('isEarly'),
    selectItemLoading,
    selectItemLoadingMore: selectOfGroup<boolean>('loadingMore'),
    selectPositiveItemLoading: (state: AppState, key: string | null | undefined) =>
      selectItemLoading(state, key) ?? true,
    selectNegativeItemLoading: (state: AppState, key: string | null | undefined) =>
      selectItemLoading(state, key) ?? false,
    selectError,
    selectItemError,
    /** Nothing is here, which doesn't mean that there is nothing. Screens hand it to `useTryAgain`. */
    selectHasFailedToLoad: (state: AppState) =>
      !selectData(state) && !!selectError(state) && !selectLoading(state),
    selectItemHasFailedToLoad: (state: AppState, key: string | null | undefined) =>
      !selectItem(state, key) && !!selectItemError(state, key) && !selectItemLoading(state, key),
  };
};
