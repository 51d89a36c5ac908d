import { useAction, useGetState } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { markChatRead } from '@/state/messages/markChatRead';

/** Marks the chat read up to now. */
export const useMarkRead = () => {
  const getState = useGetState();
  const mark = useAction(markChatRead.creators.fetch);
  return () => {
    // A sign-out also closes the chat.
    if (auth.selectors.selectIsAuthenticated(getState())) {
      mark({ data: { date: Date.now() } });
    }
  };
};
