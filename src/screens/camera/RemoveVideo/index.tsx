import { CancelUploadDialog } from '@/components/camera/CancelUploadDialog';
import { useAppSelector } from '@/hooks/core/store';
import { goBack } from '@/routes/service';
import { reviewUpload } from '@/state/camera/reviewUpload';
import type { OverlayProps } from '@/state/shell/modal';

/** Asks before the camera is left with a clip. "Yes" ends the whole review. */
export default function RemoveVideo({ onClosePress = goBack }: OverlayProps) {
  const hasClips = useAppSelector(reviewUpload.selectors.selectHasAnyUpload);
  return <CancelUploadDialog hasReview={hasClips} onConfirm={goBack} onClose={onClosePress} />;
}
