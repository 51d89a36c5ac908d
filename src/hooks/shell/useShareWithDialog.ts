import { t } from '@/i18n/t';
import { shareText } from '@/platform/share';
import { useNotification } from './notices';

type Share = {
  message: string;
  /** The channel is missing where the share sheet doesn't tell it. */
  onSuccess?: (channel?: string) => void;
};

/** Opens the share sheet. Where there is none, the message is copied and a notice says so. */
export const useShareWithDialog = () => {
  const { show } = useNotification();
  return async ({ message, onSuccess }: Share) => {
    const outcome = await shareText(message).catch(() => ({ kind: 'failed' }) as const);
    switch (outcome.kind) {
      case 'cancelled':
        return;
      case 'failed':
        return show({ title: t('defaultError') });
      case 'copied':
        onSuccess?.('Copy');
        return show({ title: t('shareModal.linkCopied') });
      case 'shared':
        return onSuccess?.(outcome.channel);
    }
  };
};
