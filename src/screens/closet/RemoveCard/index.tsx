import { useCallbackOnce } from '@/hooks/core/render';
import { useAction } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import type { RouteParams } from '@/routes/params';
import { deleteCard } from '@/state/payments/cards';
import type { OverlayProps } from '@/state/shell/modal';
import { ConfirmDialog } from '@/ui/ConfirmDialog/ConfirmDialog';

/** Asks before a saved card is removed, or says that an order still needs it. */
export default function RemoveCard({ params = {}, onClosePress }: OverlayProps) {
  const { cardId = '', editable }: Partial<RouteParams<'RemoveCard'>> = params;
  const sendRemoval = useAction(deleteCard.creators.fetch);
  const close = () => onClosePress?.();
  const remove = useCallbackOnce(() => {
    sendRemoval({ data: cardId });
    close();
  });
  return editable ? (
    <ConfirmDialog
      title={t('paymentInformation.removeCard')}
      subtitle={t('paymentInformation.removeCardInfo')}
      confirmText={t('paymentInformation.yes')}
      cancelText={t('paymentInformation.no')}
      onConfirm={remove}
      onClose={close}
    />
  ) : (
    <ConfirmDialog
      title={t('paymentInformation.unableRemoveCard')}
      subtitle={t('paymentInformation.unableRemoveCardInfo')}
      cancelText={t('paymentInformation.ok')}
      onClose={close}
    />
  );
}
