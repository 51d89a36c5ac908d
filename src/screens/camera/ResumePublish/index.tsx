import { useEffect } from 'react';
import { useCallOffReview } from '@/hooks/camera/publishing';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { goBack, navigate } from '@/routes/service';
import { camera } from '@/state/camera/camera';
import { reviewUpload } from '@/state/camera/reviewUpload';
import type { OverlayProps } from '@/state/shell/modal';
import { ConfirmDialog } from '@/ui/ConfirmDialog/ConfirmDialog';

/** At the start of the app, offers to go on with the review whose clips are still queued. */
export default function ResumePublish({ onClosePress = goBack }: OverlayProps) {
  const hasClips = useAppSelector(reviewUpload.selectors.selectHasAnyUpload);
  const setVideoMode = useAction(camera.creators.setVideoMode);
  const callOff = useCallOffReview();
  const close = useEvent(onClosePress);

  // "Cancel" empties the queue, and closes the dialog by that.
  useEffect(() => {
    if (!hasClips) {
      close();
    }
  }, [hasClips]);

  const resume = () => {
    setVideoMode(true);
    navigate('PhotoStack');
    close();
  };
  return (
    <ConfirmDialog
      title={t('resumePublishModal.title')}
      subtitle={t('resumePublishModal.subtitle')}
      confirmText={t('resumePublishModal.continue')}
      cancelText={t('resumePublishModal.abort')}
      onConfirm={resume}
      onClose={callOff}
    />
  );
}
