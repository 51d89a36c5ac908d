import { fetchReview } from '@/api/endpoints/posts';
import { postSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('review', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchReview, schema: { data: { posts: [postSchema] } } }),
  getGroupKey: ({ reviewId }) => reviewId,
});

const NO_POSTS: readonly string[] = [];

const selectPosts = (state: AppState, reviewId: string) =>
  slice.selectors.selectItem(state, reviewId)?.data?.posts ?? NO_POSTS;

/** Reviews by id: a customer's series of video posts, one for each item of a box. */
export const review = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectIsUnfetched: (state: AppState, reviewId: string) =>
      !slice.selectors.selectItem(state, reviewId),
    selectPosts,
    selectHasPosts: (state: AppState, reviewId: string) => selectPosts(state, reviewId).length > 0,
    /** After a post that is not in the review comes its first one; after the last, none. */
    selectNextPost: (state: AppState, reviewId: string, postId: string) => {
      const posts = selectPosts(state, reviewId);
      return posts[posts.indexOf(postId) + 1] ?? null;
    },
  },
};
