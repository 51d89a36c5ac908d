import { t } from '@/i18n/t';
import { ConfirmDialog } from '@/ui/ConfirmDialog/ConfirmDialog';

type Props = { onConfirm: () => void; onClose: () => void };

export const CancelUploadDialog = (props: Props) => (
  <ConfirmDialog
    title={t('recording.cancelUpload')}
    subtitle={t('recording.cancelUploadInfo')}
    confirmText={t('recording.yes')}
    cancelText={t('recording.no')}
    {...props}
  />
);
