import { CancelUploadDialog } from '@/components/camera/CancelUploadDialog';
import { useCallOffReview } from '@/hooks/camera/publishing';
import { goBack } from '@/routes/service';
import type { OverlayProps } from '@/state/shell/modal';

/** Asks before a review that is on its way is called off. */
export default function CancelUpload({ onClosePress = goBack }: OverlayProps) {
  const callOff = useCallOffReview();
  const confirm = () => {
    callOff();
    onClosePress();
  };
  return <CancelUploadDialog onConfirm={confirm} onClose={onClosePress} />;
}
