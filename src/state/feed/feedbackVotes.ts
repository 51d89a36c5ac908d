import { weakMapMemoize } from 'reselect';
import { fetchFeedbackVotes } from '@/api/endpoints/posts';
import type { VoteKind } from '@/api/records/posts';
import { userSchema } from '../entities/schemas';
import {
  type Action,
  type AppState,
  createFetchEpics,
  createFetchSlice,
  type ErrorAction,
  type FetchAction,
  type ResultAction,
} from '../kit';
import { createListSelectors } from '../kit/listSelectors';

type Request = Parameters<typeof fetchFeedbackVotes>[0];

const getGroupKey = ({ postIds }: Pick<Request, 'postIds'>) => postIds.join('-');

const slice = createFetchSlice('feedbackVotes', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchFeedbackVotes,
      schema: { data: [userSchema] },
      fetchMore: true,
      // Perhaps for the other kind of vote, which takes the list over.
      droppedBy: [types.FETCH],
    }),
  getGroupKey,
});

const { types } = slice;

type State = ReturnType<typeof slice.reducer> & {
  /** The kind of vote that each group was last asked for. */
  asked?: Readonly<Record<string, VoteKind>>;
  /** The kind of vote whose voters each group holds. */
  stored?: Readonly<Record<string, VoteKind>>;
};

/** What the request of an action asked for; nothing for an action that belongs to none. */
const getRequest = (action: Action): Request | undefined => {
  switch (action.type) {
    case types.FETCH:
    case types.FETCH_MORE:
      return (action as FetchAction<Request>).payload?.data;
    case types.SET_DATA:
    case types.SET_MORE_DATA:
      return (action as ResultAction<unknown, Request>).request.payload;
    case types.SET_ERROR:
      return (action as ErrorAction<Request>).request.payload?.data;
    default:
      return undefined;
  }
};

/** Both kinds of vote share a list: a slow answer for the previous kind must not overwrite it. */
const reduce = (state: State | undefined, action: Action): State => {
  const request = getRequest(action);
  if (!request) {
    return slice.reducer(state, action);
  }
  const key = getGroupKey(request);
  if (action.type === types.FETCH || action.type === types.FETCH_MORE) {
    const asked = { ...state?.asked, [key]: request.type };
    return { ...slice.reducer(state, action), asked };
  }
  if (state && state.asked?.[key] !== request.type) {
    return { ...state, loadingMore: { ...state.loadingMore, [key]: false } };
  }
  const next = slice.reducer(state, action);
  return action.type === types.SET_DATA
    ? { ...next, stored: { ...state?.stored, [key]: request.type } }
    : next;
};

const selectVoters = (state: AppState, ...postIds: string[]) =>
  slice.selectors.selectItem(state, getGroupKey({ postIds }));

const selectIsLoading = (state: AppState, ...postIds: string[]) =>
  slice.selectors.selectItemLoading(state, getGroupKey({ postIds }));

const { selectItems, ...listSelectors } = createListSelectors(selectVoters);
const dropRepeats = weakMapMemoize((ids: readonly string[]) => [...new Set(ids)]);

/** Who voted on several posts together, such as those of one item. */
export const feedbackVotes = {
  ...slice,
  reducer: Object.assign(reduce, {
    initialState: slice.reducer.initialState,
    handledTypes: slice.reducer.handledTypes,
  }),
  selectors: {
    ...slice.selectors,
    ...listSelectors,
    /** Somebody may have voted on more than one of the posts. */
    selectUniqItems: (state: AppState, ...postIds: string[]) =>
      dropRepeats(selectItems(state, ...postIds)),
    selectStoredType: (state: AppState, ...postIds: string[]) => {
      const own: State | undefined = slice.selectors.selectState(state);
      return own?.stored?.[getGroupKey({ postIds })];
    },
    selectIsLoading,
    /** The latest request. What an earlier one brought may still be here. */
    selectHasFailed: (state: AppState, ...postIds: string[]) =>
      !!slice.selectors.selectItemError(state, getGroupKey({ postIds })) &&
      !selectIsLoading(state, ...postIds),
  },
};
