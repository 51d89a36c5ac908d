import { createReview as publish } from '@/api/endpoints/posts';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Publishes uploaded clips as one review. */
export const createReview = createFetchSlice('createReview', {
  createEpics: types => createFetchEpics({ types, endpoint: publish }),
});
