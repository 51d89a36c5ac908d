import { weakMapMemoize } from 'reselect';
import { fetchFeedbackVotes } from '@/api/endpoints/posts';
import type { VoteKind } from '@/api/records/posts';
import { userSchema } from '../entities/schemas';
import {
  type Action,
  type AppState,
  createFetchEpics,
  createFetchSlice,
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
      // Both kinds of vote share a list: a slow answer for the previous kind must not overwrite it.
      droppedBy: [types.FETCH],
    }),
  getGroupKey,
});

const { types } = slice;

type State = ReturnType<typeof slice.reducer> & {
  /** The kind of vote whose voters each group holds. */
  stored?: Readonly<Record<string, VoteKind>>;
};

const reduce = (state: State | undefined, action: Action): State => {
  const next = slice.reducer(state, action);
  if (action.type !== types.SET_DATA) {
    return next;
  }
  const { payload } = (action as ResultAction<unknown, Request>).request;
  return { ...next, stored: { ...state?.stored, [getGroupKey(payload)]: payload.type } };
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
