import type { PostId } from '@/api/records/post';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { comment } from '@/state/comments/comment';
import { commentSiblings } from '@/state/comments/commentSiblings';
import { postComments } from '@/state/comments/postComments';
import { post } from '@/state/posts/post';

/** Fetches what the store lacks of the thread. Coming back from a profile leaves all as it was. */
export const useOpenThread = (postId: PostId) => {
  const isFromNotification = useNavigationParam('Comments', 'isFromNotification');
  const isFromGoBack = useNavigationParam('Comments', 'isFromGoBack');
  const getState = useGetState();
  const close = useCloseScreen();
  const [fetchComments, fetchSiblings, setMentionedComment, reset] = useActions([
    postComments.creators.fetch,
    commentSiblings.creators.fetch,
    post.creators.setMentionedComment,
    comment.creators.reset,
  ]);

  useMountEffect(() => {
    if (isFromGoBack) {
      return;
    }
    const state = getState();
    const commentId = post.selectors.selectMentionedComment(state, postId);
    if (commentId && !commentSiblings.selectors.selectHasItems(state, commentId)) {
      fetchSiblings({
        data: { commentId },
        showErrorNotification: true,
        onError: () => {
          if (post.selectors.selectMentionedComment(getState(), postId) === commentId) {
            setMentionedComment({ postId, commentId: null });
          }
          if (isFromNotification) {
            close();
          }
        },
      });
    }
    const needsList = commentId
      ? !isFromNotification
      : post.selectors.selectCommentsCount(state, postId) !== 0;
    if (needsList && postComments.selectors.selectLacksFirstPage(state, postId)) {
      fetchComments({ data: { postId } });
    }
    reset();
  });
};
