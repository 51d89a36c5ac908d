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

type Written = Pick<CommentRecord, 'id' | 'commentAuthorId' | 'commentBody'>;

/** After a lost answer: the customer's comment with this text that the app did not know by then. */
export const findWritten = <Found extends Written>(
  found: readonly Found[],
  body: string,
  known: AppState,
) =>
  found.find(
    ({ id, commentAuthorId, commentBody }) =>
      commentAuthorId === auth.selectors.selectUserId(known) &&
      commentBody?.trim() === body.trim() &&
      !comments.selectors.selectItem(known, id),
  );

/** Looks among the newest comments. */
const fetchWritten = async (
  { postId, replyTo, commentBody }: CommentBody,
  state: AppState,
): Promise<ApiResponse<CommentRecord> | undefined> => {
  const response = replyTo
    ? await fetchCommentReplies({ commentId: replyTo })
    : await fetchPostComments({ postId });
  if (!getIsResponseOk(response)) {
    return { ...response, data: undefined };
  }
  const data = findWritten(response.data.data, commentBody, state);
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
      findOutcome: fetchWritten,
    }),
  getGroupKey: ({ postId }) => postId,
});
