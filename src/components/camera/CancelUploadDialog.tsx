import { t } from '@/i18n/t';
import { ConfirmDialog } from '@/ui/ConfirmDialog/ConfirmDialog';

type Props = { onConfirm: () => void; onClose: () => void };

export function CancelUploadDialog(props: Props) {
  return (
    <ConfirmDialog
      title={t('recording.cancelUpload')}
      subtitle={t('recording.cancelUploadInfo')}
      confirmText={t('recording.yes')}
      cancelText={t('recording.no')}
      {...props}
    />
  );
}
