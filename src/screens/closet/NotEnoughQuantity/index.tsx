import { useCallbackOnce } from '@/hooks/core/render';
import { t } from '@/i18n/t';
import type { RouteParams } from '@/routes/params';
import type { OverlayProps } from '@/state/shell/modal';
import { ConfirmDialog } from '@/ui/ConfirmDialog/ConfirmDialog';

/** Asks before a line of the wish list moves to the cart with fewer units. */
export default function NotEnoughQuantity({ params = {}, onClosePress }: OverlayProps) {
  const { onConfirm, onCancel }: RouteParams<'NotEnoughQuantity'> = params;
  const closeWith = (answer?: () => void) => () => {
    onClosePress?.();
    answer?.();
  };
  return (
    <ConfirmDialog
      title={t('notEnoughQuantity.title')}
      subtitle={t('notEnoughQuantity.subtitle')}
      confirmText={t('notEnoughQuantity.confirm')}
      cancelText={t('notEnoughQuantity.cancel')}
      onConfirm={useCallbackOnce(closeWith(onConfirm))}
      onClose={useCallbackOnce(closeWith(onCancel))}
    />
  );
}
