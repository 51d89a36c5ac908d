import { CancelUploadDialog } from '@/components/camera/CancelUploadDialog';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { goBack } from '@/routes/service';
import { reviewUpload } from '@/state/camera/reviewUpload';
import { deleteAdvicePost } from '@/state/posts/requests';
import type { OverlayProps } from '@/state/shell/modal';

/** Asks before the camera is left with a clip. "Yes" ends the whole review, also on the server. */
export default function RemoveVideo({ onClosePress = goBack }: OverlayProps) {
  const postIds = useAppSelector(reviewUpload.selectors.selectPostsIds);
  const [reset, deletePosts] = useActions([
    reviewUpload.creators.reset,
    deleteAdvicePost.creators.fetch,
  ]);
  const confirm = useDebounceCallback(() => {
    reset();
    deletePosts({ data: postIds }, { retry: true });
    onClosePress();
    goBack();
  });
  return <CancelUploadDialog onConfirm={confirm} onClose={onClosePress} />;
}
