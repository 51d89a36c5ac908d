import { useEffect, useState } from 'react';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useAction, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { navigate as navigateFromAnywhere } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { postComments } from '@/state/comments/postComments';
import { post } from '@/state/posts/post';
import { userPosts } from '@/state/social/userPosts';

/** `userId` is the post's owner. */
type Target = { postId?: string; commentId?: string; userId?: string };

/** Parameters for the screens that show somebody's posts as a deck. */
export const FROM_NOTIFICATIONS = { module: userPosts, routeName: 'NotificationCenter' };

/** Loads a post's comments, then opens the post with the meant comment over it. */
export const useNavigateToComments = () => {
  const { navigate } = useNavigation();
  const { show } = useNotification();
  const getState = useGetState();
  const [isLoading, setIsLoading] = useState(false);
  const fetchComments = useSend(postComments.creators.fetch);
  const setMentionedComment = useAction(post.creators.setMentionedComment);

  const open = useEvent(async ({ postId, commentId, userId }: Target) => {
    if (!postId) {
      show({ title: t('notificationCenter.postNotAvailable') });
      return;
    }
    setIsLoading(true);
    const { kind } = await fetchComments({ data: { postId }, showErrorNotification: true });
    setIsLoading(false);
    if (kind !== 'done') {
      return;
    }
    setMentionedComment({ postId, commentId });
    const isOwn = userId === auth.selectors.selectUserId(getState());
    navigate(isOwn ? 'ProfilePostPreview' : 'UserPostPreview', {
      postId,
      userId,
      ...FROM_NOTIFICATIONS,
    });
    // React Navigation can lose one of two navigations in the same turn.
    setTimeout(() => navigateFromAnywhere('Comments', { postId, isFromNotification: true }));
  });
  return [open, isLoading] as const;
};

/** Opens the comment that a link to the notification centre names. */
export const useHandleCommentsDeeplink = () => {
  const [open] = useNavigateToComments();
  const userId = useNavigationParam('NotificationCenter', 'userId');
  const postId = useNavigationParam('NotificationCenter', 'postId');
  const commentId = useNavigationParam('NotificationCenter', 'commentId');
  useEffect(() => {
    if (userId && postId && commentId) {
      open({ userId, postId, commentId });
    }
  }, [userId, postId, commentId, open]);
};
