import { CancelUploadDialog } from '@/components/camera/CancelUploadDialog';
import { useAction } from '@/hooks/core/store';
import { goBack } from '@/routes/service';
import { reviewUpload } from '@/state/camera/reviewUpload';
import type { OverlayProps } from '@/state/shell/modal';

/** Asks before a review that is on its way is called off. */
export default function CancelVideoUpload({ onClosePress = goBack }: OverlayProps) {
  const reset = useAction(reviewUpload.creators.reset);
  const confirm = () => {
    reset();
    onClosePress();
  };
  return <CancelUploadDialog onConfirm={confirm} onClose={onClosePress} />;
}
