import { useNavigateAfterGoBack, useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAction } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { post } from '@/state/posts/post';
import { BackButton } from '@/ui/BackButton/BackButton';

/** The way back from a person or a brand. Who came from a comment returns to that comment. */
export function ProfileBackButton({ color }: { color?: string }) {
  const comment = useNavigationParam('UserProfile', 'goBackCommentData');
  const { goBack } = useNavigation();
  const navigateAfterGoBack = useNavigateAfterGoBack();
  const setMentionedComment = useAction(post.creators.setMentionedComment);
  const onPress = useEvent(() => {
    if (!comment) {
      goBack();
      return;
    }
    setMentionedComment(comment);
    navigateAfterGoBack('Comments', {
      postId: comment.postId,
      isFromGoBack: true,
      isFromNotification: false,
    });
  });
  return <BackButton fill={color} onPress={onPress} />;
}
