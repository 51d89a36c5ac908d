import { fetchPostMentions } from '@/api/endpoints/comments';
import type { MentionSuggestion } from '@/api/records/comments';
import type { PostId } from '@/api/records/posts';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

type Search = { query: string; postId: PostId; postAuthorId?: string };

const NO_SUGGESTIONS: readonly MentionSuggestion[] = [];

const createMentionsSlice = (
  name: string,
  endpoint: (search: Search) => ReturnType<typeof fetchPostMentions>,
  debounceTime?: number,
) => {
  const slice = createFetchSlice(name, {
    createEpics: types =>
      // Only the newest query's answer counts.
      createFetchEpics({ types, endpoint, debounceTime, droppedBy: [types.FETCH, types.RESET] }),
    getGroupKey: ({ postId }) => postId,
  });
  const selectList = (state: AppState, postId: PostId) =>
    slice.selectors.selectItem(state, postId)?.data;
  return {
    ...slice,
    selectors: {
      ...slice.selectors,
      selectItems: (state: AppState, postId: PostId) => selectList(state, postId) ?? NO_SUGGESTIONS,
      selectIsLoaded: (state: AppState, postId: PostId) => !!selectList(state, postId),
    },
  };
};

/** The people that a comment on a post may mention. */
export const userMentions = createMentionsSlice(
  'comments/mentions/user',
  search => fetchPostMentions({ type: 'users', ...search }),
  500,
);

export const brandMentions = createMentionsSlice('comments/mentions/brand', ({ query }) =>
  fetchPostMentions({ type: 'brands', query }),
);
