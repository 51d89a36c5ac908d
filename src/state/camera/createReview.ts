import { populatePosts, createReview as publish } from '@/api/endpoints/posts';
import { type ApiResponse, getIsNetworkError, getIsResponseOk } from '@/api/responses';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Publishes uploaded clips as one review. */
export const createReview = createFetchSlice('createReview', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: publish,
      changes: 'posts/review',
      replaces: ['createReview'],
      mayBeRepeated: true,
      findOutcome: async ({ posts }) => {
        const response = await populatePosts(posts);
        // Clips belong to a review from the moment at which they are published.
        const isPublished =
          getIsResponseOk(response) &&
          response.data.data.filter(({ reviewId }) => reviewId).length === posts.length;
        return isPublished || getIsNetworkError(response)
          ? (response as ApiResponse<unknown>)
          : undefined;
      },
    }),
});
