import { createPostComment, removePostComment } from '@/api/endpoints/comments';
import type { CommentBody, CommentId } from '@/api/records/comment';
import type { PostId } from '@/api/records/post';
import { createFetchEpics, createFetchSlice } from '../kit';

// A request holds more than is sent: the slices that react to its success read the rest.

/** The comment for which a notification opened the thread. */
type Thread = { mentionedComment?: CommentId };

type Removal = Thread & {
  commentId: CommentId;
  postId: PostId;
  replyTo?: CommentId | null;
  repliesCount?: number;
};

export const createComment = createFetchSlice('comment/create', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: (comment: CommentBody & Thread) => createPostComment(comment),
    }),
  getGroupKey: ({ postId }) => postId,
});

export const removeComment = createFetchSlice('comment/remove', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: (removal: Removal) => removePostComment(removal) }),
});
