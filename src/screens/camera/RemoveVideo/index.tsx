import { CancelUploadDialog } from '@/components/camera/CancelUploadDialog';
import { useCallOffReview } from '@/hooks/camera/publishing';
import { useDebounceCallback } from '@/hooks/core/timing';
import { goBack } from '@/routes/service';
import type { OverlayProps } from '@/state/shell/modal';

/** Asks before the camera is left with a clip. "Yes" ends the whole review. */
export default function RemoveVideo({ onClosePress = goBack }: OverlayProps) {
  const callOff = useCallOffReview();
  const confirm = useDebounceCallback(() => {
    callOff();
    onClosePress();
    goBack();
  });
  return <CancelUploadDialog onConfirm={confirm} onClose={onClosePress} />;
}
