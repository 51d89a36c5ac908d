import {
  deletePost as deletePostById,
  deleteAdvicePost as deletePostsInUpload,
  populatePosts as fetchWholePosts,
  updateAdviceViews as sendViews,
} from '@/api/endpoints/posts';
import type { PostId } from '@/api/records/posts';
import { postSchema } from '../entities/schemas';
import { batchType, createFetchEpics, createFetchSlice, noRetryStrategy } from '../kit';
import { showOwnPosts } from './showOwnPosts';

const deletion = createFetchSlice('deleteAdvicePost', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: deletePostsInUpload,
      changes: 'posts/review',
      replaces: ['createReview'],
    }),
});

/**
 * Deletes posts of a review that is still being uploaded, or just being published: the own looks may
 * show them already.
 */
export const deleteAdvicePost = {
  ...deletion,
  epics: [...deletion.epics, showOwnPosts(batchType(deletion.types.SET_DATA))],
};

/** `userId`: the author, whose profile shows the post. */
type Deletion = { postId: PostId; userId?: string };

/** Deletes a published post. The author's list drops it, told by the request's `meta`. */
export const deletePost = createFetchSlice('deletePost', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: (post: Deletion) => deletePostById(post),
      changes: ({ postId }) => `posts/${postId}`,
      records: ({ postId, userId }) => [`post/${postId}`, `user/${userId}`],
    }),
});

/** Completes posts of which only the short form is there. */
export const populatePosts = createFetchSlice('populatePosts', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchWholePosts, schema: { data: [postSchema] } }),
});

/** Reports the stretches of video that the customer has watched. Each counts as often as it is sent. */
export const updateAdviceViews = createFetchSlice('updateAdviceViews', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: sendViews,
      schema: { data: [postSchema] },
      retryStrategy: noRetryStrategy,
    }),
});
