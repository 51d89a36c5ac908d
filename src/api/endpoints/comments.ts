/*
 * Reads, writes, reports and likes the comments on posts. Comments and replies come as pages of
 * the same `comment` shape and share `CommentsQuery`, so one paging routine can serve both. The id
 * of the post or comment goes in the path, except when a comment is created, where the post's id
 * is in the body.
 */
import { api, path } from '../client';
import {
  type CommentBody,
  type CommentId,
  comment,
  mentionSuggestion,
  siblingsAnswer,
} from '../records/comments';
import { listInData, page } from '../records/common';
import type { PostId } from '../records/posts';

/** After `last`, or before it with `backward`. */
type CommentsQuery = { last?: CommentId; lastScore?: number; backward?: boolean; limit?: number };

export const fetchPostComments = ({ postId, ...query }: CommentsQuery & { postId: PostId }) =>
  api.expecting(page(comment)).get(path`/api/advice/comments/list/${postId}/v1`, query);

export const fetchCommentsSiblings = ({ commentId }: { commentId: CommentId }) =>
  api.expecting(siblingsAnswer).get(path`/api/advice/comments/siblings/${commentId}/v1`);

export const fetchCommentReplies = ({
  commentId,
  ...query
}: CommentsQuery & { commentId: CommentId }) =>
  api.expecting(page(comment)).get(path`/api/advice/comments/replies/${commentId}/v1`, query);

/**
 * A null `replyTo` or `tags` becomes undefined and so drops out of the JSON: a comment with
 * `replyTo: null` sends just `postId` and `commentBody`.
 */
export const createPostComment = ({ postId, commentBody, replyTo, tags }: CommentBody) =>
  api.expecting(comment).post('/api/advice/comments/v1', {
    postId,
    commentBody,
    replyTo: replyTo ?? undefined,
    tags: tags ?? undefined,
  } satisfies CommentBody);

export const removePostComment = ({ commentId }: { commentId: CommentId }) =>
  api.delete(path`/api/advice/comments/${commentId}/v1`);

export const reportPostComment = ({
  commentId,
  ...report
}: {
  commentId: CommentId;
  reason: string;
}) => api.put(path`/api/advice/comments/${commentId}/report/v1`, report);

/** The people or brands that a comment may mention. */
export const fetchPostMentions = ({
  type,
  ...query
}: {
  /**
   * Chooses the list through the path and isn't sent as a parameter.
   */
  type: 'users' | 'brands';
  query: string;
  postId?: PostId;
  postAuthorId?: string;
}) =>
  api
    .expecting(listInData(mentionSuggestion))
    .get(path`/api/advice/comments/suggest/${type}/v1`, query);

export const commentLike = ({ commentId }: { commentId: CommentId }) =>
  api.post(path`/api/advice/comments/${commentId}/react/v1`, { reaction: 'like' });

/**
 * A DELETE made this way carries its data in the URL, as `?reaction=like`, whereas `commentLike`
 * posts it as a body.
 */
export const commentUnlike = ({ commentId }: { commentId: CommentId }) =>
  api.delete(path`/api/advice/comments/${commentId}/react/v1`, { reaction: 'like' });
