import * as endpoints from '@/api/endpoints/comments';
import type { CommentBody, CommentId, CommentRecord } from '@/api/records/comment';
import type { PostId } from '@/api/records/post';
import { createFetchEpics, createFetchSlice, makeApiDuck, type ResultAction } from '../kit';
import { STATUS_AWAITING_ACCEPT } from './constants';

// A request holds more than is sent: the slices that react to its success read the rest.

/** The comment for which a notification opened the thread. */
type Thread = { mentionedComment?: CommentId | null };

export type Removal = Thread & {
  commentId: CommentId;
  postId: PostId;
  replyTo?: CommentId | null;
  repliesCount?: number;
};

export type Created = ResultAction<CommentRecord, CommentBody & Thread>;
export type Removed = ResultAction<unknown, Removal>;

/** The id of a new comment, unless the server holds it back. */
export const getPublishedId = ({ payload: { data } }: Created) =>
  data.moderationStatus === STATUS_AWAITING_ACCEPT ? undefined : data.id;

export const createComment = createFetchSlice('comment/create', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: (comment: CommentBody & Thread) => endpoints.createPostComment(comment),
    }),
  getGroupKey: ({ postId }) => postId,
});

export const removeComment = createFetchSlice('comment/remove', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: (removal: Removal) => endpoints.removePostComment(removal),
    }),
});

export const commentLike = createFetchSlice('commentLike', {
  createEpics: types => createFetchEpics({ types, endpoint: endpoints.commentLike }),
});

export const commentUnlike = createFetchSlice('commentUnlike', {
  createEpics: types => createFetchEpics({ types, endpoint: endpoints.commentUnlike }),
});

export const commentReport = makeApiDuck('commentReport', {
  endpoint: endpoints.reportPostComment,
});
