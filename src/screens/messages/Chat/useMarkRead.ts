import { markMessagesAsRead } from '@/api/endpoints/chat';
import { useAction, useGetState } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { captureException } from '@/platform/errorReporting/report';
import { auth } from '@/state/account/auth';
import { badge } from '@/state/messages/badge';
import { getErrorMessage } from '@/utils/errors';

/** Marks the chat read up to now, and fetches the badge whatever the server answered. */
export const useMarkRead = () => {
  const getState = useGetState();
  const fetchBadge = useAction(badge.creators.fetch);
  const { show } = useNotification();
  return async () => {
    // A sign-out also closes the chat.
    if (!auth.selectors.selectIsAuthenticated(getState())) {
      return;
    }
    try {
      await markMessagesAsRead({ date: Date.now() });
      fetchBadge();
    } catch (error) {
      captureException(error);
      show({ title: getErrorMessage(error) });
    }
  };
};
