import { fetchUserPosts } from '@/api/endpoints/people';
import { postSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Each person's looks and live shows, in pages. */
export const userPosts = createFetchSlice('userPosts', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchUserPosts,
      schema: { data: [postSchema] },
      fetchMore: true,
    }),
  getGroupKey: ({ userId }) => userId,
});
