import { fetchCommentReplies } from '@/api/endpoints/comments';
import type { CommentId } from '@/api/records/comments';
import type { Comment } from '../entities/records';
import { commentSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice, type UpdateAction } from '../kit';
import { comments } from './comments';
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

/**
 * A comment comes with its newest replies. They go before those that were read earlier or, where others may
 * be missing in between, in their place: the rest is then read again. Nothing if they say nothing new.
 */
const addNewest = (
  held: CommentList | undefined,
  { topReplies = [], repliesCount }: Partial<Comment>,
): CommentList | undefined => {
  const newest = topReplies.at(-1);
  if (!newest) {
    return undefined;
  }
  const known = [...new Set([...topReplies, ...(held?.data ?? [])])];
  const isWhole = held?.isLast !== true || known.length === repliesCount;
  if (!held?.data.includes(newest) || !isWhole) {
    return { data: topReplies };
  }
  return known.length > held.data.length ? { ...held, data: known } : undefined;
};

const slice = createFetchSlice('comments/replies', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchCommentReplies,
      schema: { data: [commentSchema] },
      fetchMore: true,
      reads: 'comments',
    }),
  getGroupKey: ({ commentId }) => commentId,
  actions: { syncRepliesComments: (state, list: Sync) => syncComments(state, list) },
  extendReducer: () => ({
    [createComment.types.SET_DATA]: (state, action: Created) => {
      const id = getPublishedId(action);
      const { replyTo } = action.request.payload;
      return id && replyTo ? addToList(state, replyTo, id) : undefined;
    },
    [removeComment.types.SET_DATA]: (state, { request }: Removed) => {
      const { commentId, replyTo } = request.payload;
      return replyTo ? removeFromList(state, replyTo, commentId) : undefined;
    },
    [comments.types.UPDATE_DATA]: ({ data }, { payload }: UpdateAction<Comment>) => {
      const lists = Object.entries(payload).flatMap(([id, comment]) => {
        const list = addNewest(data?.[id], comment);
        return list ? [[id, list]] : [];
      });
      return lists.length > 0 ? { data: { ...data, ...Object.fromEntries(lists) } } : undefined;
    },
  }),
});

const list = createCommentListSelectors(slice.selectors);

/** The reply after which the server has more, if it has. */
const selectCursor = (state: AppState, parentId: CommentId) => {
  const lastLoaded = list.selectLastItem(state, parentId);
  const lastEmbedded = comments.selectors.selectLastItem(state, parentId);
  if (slice.selectors.selectItem(state, parentId)?.isLast !== undefined) {
    return list.selectCanLoadMore(state, parentId) ? (lastLoaded ?? lastEmbedded) : undefined;
  }
  // No page has come yet: the list holds at most the customer's own replies.
  const held = new Set([
    ...(comments.selectors.selectItem(state, parentId)?.topReplies ?? []),
    ...list.selectItems(state, parentId),
  ]);
  return comments.selectors.selectRepliesCount(state, parentId) > held.size
    ? (lastEmbedded ?? lastLoaded)
    : undefined;
};

/** The replies of each comment beyond those that came with it, the newest first. */
export const commentReplies = {
  ...slice,
  selectors: { ...slice.selectors, ...list, selectCursor },
};
