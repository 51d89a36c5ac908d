import type { PostId } from '@/api/records/posts';
import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation, useNavigationParam, useRouteKey } from '@/hooks/core/navigation';
import { useAction, useActions, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useEvent } from '@/hooks/core/useEvent';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { comment } from '@/state/comments/comment';
import { commentSiblings } from '@/state/comments/commentSiblings';
import { postComments } from '@/state/comments/postComments';
import { post } from '@/state/posts/post';

/** The post whose comments the sheet shows. */
export const usePostId = () => useNavigationParam('Comments', 'postId', '');

/**
 * Fetches the thread at each opening, since only the server knows what others have written; meanwhile the
 * held one shows. Coming back from a profile leaves all as it was.
 */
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
  const commentId = useSelectorFor(post.selectors.selectMentionedComment, postId);

  const fetchAroundMentioned = useEvent(() => {
    if (commentId && !commentSiblings.selectors.selectHasItems(getState(), commentId)) {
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
  });
  // A link may name another comment while the thread is open.
  useOnChange(isFromNotification ? commentId : undefined, () => {
    if (isFromNotification) {
      fetchAroundMentioned();
    }
  });

  useMountEffect(() => {
    if (isFromGoBack) {
      return;
    }
    fetchAroundMentioned();
    const isListWanted = !commentId || !isFromNotification;
    if (isListWanted && !postComments.selectors.selectItemLoading(getState(), postId)) {
      fetchComments({ data: { postId } });
    }
    reset();
  });
  const hasFailed = useSelectorFor(postComments.selectors.selectItemHasFailedToLoad, postId);
  useTryAgain(hasFailed, () => fetchComments({ data: { postId } }));
};

/** Lets go of the comment that a notification, or the customer's own writing, pointed to. */
export const useResetHighlight = () => {
  const postId = usePostId();
  const isFromNotification = useNavigationParam('Comments', 'isFromNotification');
  const { getState, setParams } = useNavigation();
  const key = useRouteKey();
  const resetMostRecentComment = useAction(post.creators.resetMostRecentComment);
  return () => {
    resetMostRecentComment(postId);
    // This also runs as the sheet closes, when its route is gone.
    if (isFromNotification && getState()?.routes.some(route => route.key === key)) {
      setParams({ isFromNotification: false });
    }
  };
};
