import { useAppSelector } from '@/hooks/core/store';
import { useInviteTracking } from '@/hooks/credits/useInviteTracking';
import { useNotification } from '@/hooks/shell/notices';
import { useShareWithDialog } from '@/hooks/shell/useShareWithDialog';
import { t } from '@/i18n/t';
import { copyText } from '@/platform/clipboard';
import { auth } from '@/state/account/auth';
import { app } from '@/state/shell/app';

/** Shares or copies the customer's invitation. Without one from the server, neither does anything. */
export const useInviteLink = () => {
  const message = useAppSelector(auth.selectors.selectShareMessage);
  const shareWithDialog = useShareWithDialog();
  const { trackLinkShared } = useInviteTracking();
  const { show } = useNotification();
  return {
    credits: useAppSelector(app.selectors.selectInviteCredits),
    onPress: () => {
      if (message) {
        void shareWithDialog({ message, onSuccess: trackLinkShared });
      }
    },
    onCopyLinkPress: () => {
      if (message) {
        copyText(message).then(
          () => show({ title: t('shareModal.linkCopied') }),
          () => show({ title: t('defaultError') }),
        );
      }
    },
  };
};
