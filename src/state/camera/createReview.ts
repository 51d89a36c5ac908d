import { populatePosts, createReview as publish } from '@/api/endpoints/posts';
import { type ApiResponse, getIsResponseOk } from '@/api/responses';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Publishes uploaded clips as one review. */
export const createReview = createFetchSlice('createReview', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: publish,
      changes: 'posts/review',
      // Clips belong to a review from the moment at which they are published.
      findOutcome: async ({ posts }) => {
        const response = await populatePosts(posts);
        return getIsResponseOk(response) && !response.data.data.some(({ reviewId }) => reviewId)
          ? undefined
          : (response as ApiResponse<unknown>);
      },
    }),
});
