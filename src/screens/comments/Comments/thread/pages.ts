import type { CommentId } from '@/api/records/comments';
import type { PostId } from '@/api/records/posts';
import { commentReplies } from '@/state/comments/commentReplies';
import { comments } from '@/state/comments/comments';
import { postComments } from '@/state/comments/postComments';
import type { AppState } from '@/state/kit';

// A list goes on after its last comment and, where a notification opened it, before its first.

type Page = { backward: boolean; limit?: number };

export const selectHasMoreComments = (state: AppState, postId: PostId, backward: boolean) =>
  backward
    ? postComments.selectors.selectCanLoadMoreBackward(state, postId)
    : postComments.selectors.selectCanLoadMore(state, postId);

export const fetchMoreComments = (state: AppState, postId: PostId, { backward, limit }: Page) => {
  const last = backward
    ? postComments.selectors.selectLastItemBackward(state, postId)
    : postComments.selectors.selectLastItem(state, postId);
  const lastScore = comments.selectors.selectScoring(state, last);
  return postComments.creators.fetchMore({
    data: { postId, last, lastScore, ...(backward && { backward }), limit },
  });
};

/** The reply beyond which the server has more, if it has. */
export const selectRepliesCursor = (state: AppState, parentId: CommentId, backward: boolean) => {
  const { selectors } = commentReplies;
  if (!backward) {
    return selectors.selectCursor(state, parentId);
  }
  return selectors.selectCanLoadMoreBackward(state, parentId)
    ? selectors.selectLastItemBackward(state, parentId)
    : undefined;
};

export const fetchMoreReplies = (state: AppState, parentId: CommentId, { backward, limit }: Page) =>
  commentReplies.creators.fetchMore({
    data: {
      commentId: parentId,
      last: selectRepliesCursor(state, parentId, backward),
      ...(backward && { backward }),
      limit,
    },
  });
