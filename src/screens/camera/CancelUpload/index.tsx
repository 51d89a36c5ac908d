import { CancelUploadDialog } from '@/components/camera/CancelUploadDialog';
import { selectIsOnItsWay } from '@/hooks/camera/publishing';
import { useAppSelector } from '@/hooks/core/store';
import { goBack } from '@/routes/service';
import type { OverlayProps } from '@/state/shell/modal';

/** Asks before a review that is on its way is called off. */
export default function CancelUpload({ onClosePress = goBack }: OverlayProps) {
  return <CancelUploadDialog hasReview={useAppSelector(selectIsOnItsWay)} onClose={onClosePress} />;
}
