import { useNavigation, useNavigationParam, useRouteKey } from '@/hooks/core/navigation';
import { useAction } from '@/hooks/core/store';
import { post } from '@/state/posts/post';
import { usePostId } from '../usePostId';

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
