import { useCallOffReview } from '@/hooks/camera/publishing';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { ConfirmDialog } from '@/ui/ConfirmDialog/ConfirmDialog';

type Props = {
  /** Once there is none any more, be it published or called off, the dialog closes. */
  hasReview: boolean;
  onConfirm?: () => void;
  onClose: () => void;
};

/** Asks before a review is called off. */
export function CancelUploadDialog({ hasReview, onConfirm, onClose }: Props) {
  const callOff = useCallOffReview();
  useOnChange(hasReview, () => onClose());
  const confirm = useDebounceCallback(() => {
    (hasReview ? callOff : onClose)();
    onConfirm?.();
  });
  return (
    <ConfirmDialog
      title={t('recording.cancelUpload')}
      subtitle={t('recording.cancelUploadInfo')}
      confirmText={t('recording.yes')}
      cancelText={t('recording.no')}
      onConfirm={confirm}
      onClose={onClose}
    />
  );
}
