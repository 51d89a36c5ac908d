/*
 * Loads the users who voted on a post, page by page, and keeps a separate list for each pair of
 * post and kind of vote.
 */
import { fetchVotes } from '@/api/endpoints/posts';
import type { VoteKind } from '@/api/records/posts';
import { userSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

const votesSlice = createFetchSlice('votes', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchVotes,
      schema: { data: [userSchema] },
      fetchMore: true,
    }),
  // The selectors below build the same key themselves, so both must change together. Post p and
  // kind recommended give p_recommended, and a list of another kind cannot overwrite it.
  getGroupKey: ({ postId, query }) => `${postId}_${query.type}`,
});

/** Who voted on a post: a list for each kind of vote. */
export const votes = {
  ...votesSlice,
  selectors: {
    ...votesSlice.selectors,
    ...createListSelectors((state: AppState, postId: string, type: VoteKind) =>
      votesSlice.selectors.selectItem(state, `${postId}_${type}`),
    ),
    selectHasFailedToLoad: (state: AppState, postId: string, type: VoteKind) =>
      votesSlice.selectors.selectItemHasFailedToLoad(state, `${postId}_${type}`),
    selectIsLoading: (state: AppState, postId: string, type: VoteKind) =>
      votesSlice.selectors.selectItemLoading(state, `${postId}_${type}`),
  },
};
