import {
  createPostComment,
  fetchCommentReplies,
  fetchPostComments,
} from '@/api/endpoints/comments';
import type { CommentBody, CommentRecord } from '@/api/records/comments';
import { type ApiResponse, getIsResponseOk } from '@/api/responses';
import { auth } from '../account/auth';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { comments } from './comments';
import { getCountingRecords, type Thread } from './requests';

/** One of the newest comments, by the customer and with this text, that the app doesn't know yet. */
const findWritten = async (
  { postId, replyTo, commentBody }: CommentBody,
  state: AppState,
): Promise<ApiResponse<CommentRecord> | undefined> => {
  const response = replyTo
    ? await fetchCommentReplies({ commentId: replyTo })
    : await fetchPostComments({ postId });
  if (!getIsResponseOk(response)) {
    return { ...response, data: undefined };
  }
  const data = response.data.data.find(
    comment =>
      comment.commentAuthorId === auth.selectors.selectUserId(state) &&
      comment.commentBody?.trim() === commentBody.trim() &&
      !comments.selectors.selectItem(state, comment.id),
  );
  return data && { ...response, data };
};

/** Writes a comment under a post, or an answer to one. */
export const createComment = createFetchSlice('comment/create', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: (comment: CommentBody & Thread) => createPostComment(comment),
      changes: ({ postId }) => `comments/${postId}/new`,
      records: getCountingRecords,
      findOutcome: findWritten,
    }),
  getGroupKey: ({ postId }) => postId,
});
