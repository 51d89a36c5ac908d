import { weakMapMemoize } from 'reselect';
import { fetchPostComments } from '@/api/endpoints/comments';
import type { CommentId } from '@/api/records/comments';
import type { PostId } from '@/api/records/posts';
import type { Comment } from '../entities/records';
import { commentSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { commentReplies } from './commentReplies';
import { comments } from './comments';
import { COMMENT_ITEM_TYPE } from './constants';
import { createComment } from './createComment';
import {
  addToList,
  type CommentList,
  createCommentListSelectors,
  removeFromList,
  type Sync,
  syncComments,
} from './lists';
import { type Created, getPublishedId, type Removed, removeComment } from './requests';

export type ThreadItem =
  | { type: 'comment'; id: CommentId }
  | { type: 'reply'; id: CommentId; commentId: CommentId; createdAt: Comment['createdAt'] };

const slice = createFetchSlice('comments/post', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchPostComments,
      schema: { data: [commentSchema] },
      fetchMore: true,
      reads: ({ postId }) => `comments/${postId}`,
    }),
  getGroupKey: ({ postId }) => postId,
  resetListOnFetch: true,
  // The thread is fetched at each opening, and whoever has scrolled up by then goes on reading.
  getHasMore: ({ isLast }) => !isLast,
  actions: { syncSiblingsComments: (state, list: Sync) => syncComments(state, list) },
  extendReducer: () => ({
    [createComment.types.SET_DATA]: (state, action: Created) => {
      const id = getPublishedId(action);
      const { postId, replyTo } = action.request.payload;
      return id && !replyTo ? addToList(state, postId, id) : undefined;
    },
    [removeComment.types.SET_DATA]: (state, { request }: Removed) => {
      const { commentId, postId, replyTo } = request.payload;
      return replyTo ? undefined : removeFromList(state, postId, commentId);
    },
  }),
});

const list = createCommentListSelectors(slice.selectors);

const getTime = ({ createdAt }: Pick<Comment, 'createdAt'>) =>
  new Date(createdAt ?? 0).getTime() || 0;

const mergeItems = weakMapMemoize(
  (
    ids: readonly CommentId[],
    table: Readonly<Record<string, Comment>> | undefined,
    replies: Readonly<Record<string, CommentList>> | undefined,
  ) =>
    // Two requests may bring the same comment.
    [...new Set(ids)].flatMap((commentId): ThreadItem[] => [
      ...[
        ...new Set([
          ...(table?.[commentId]?.topReplies ?? []),
          ...(replies?.[commentId]?.data ?? []),
        ]),
      ]
        .map(id => ({
          type: COMMENT_ITEM_TYPE.REPLY,
          id,
          commentId,
          createdAt: table?.[id]?.createdAt,
        }))
        .sort((a, b) => getTime(a) - getTime(b))
        .reverse(),
      { type: COMMENT_ITEM_TYPE.COMMENT, id: commentId },
    ]),
);

/** The top-level comments of each post, in the server's order. */
export const postComments = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...list,
    /** The first page is neither here nor on its way. What the customer wrote since is no page. */
    selectLacksFirstPage: (state: AppState, postId: PostId) =>
      !slice.selectors.selectItemLoading(state, postId) &&
      slice.selectors.selectItem(state, postId)?.isLast === undefined,
    /** The thread from the bottom up: a comment's replies, the newest first, then the comment. */
    selectMergedItems: (state: AppState, postId: PostId) =>
      mergeItems(
        list.selectItems(state, postId),
        comments.selectors.selectData(state),
        commentReplies.selectors.selectData(state),
      ),
  },
};
