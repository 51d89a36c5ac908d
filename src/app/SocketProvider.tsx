import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { emit } from '@/api/socket/transport';
import { useGetState } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { type SocketConnection, SocketContext } from '@/hooks/shell/socket';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { actionType, stateActionType } from '@/state/kit';

/** Milliseconds after which a message without an answer counts as lost. */
const SEND_TIMEOUT = 10_000;

export function SocketProvider({ children }: { children?: ReactNode }) {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { show } = useNotification();
  const [isConnected, setConnected] = useState(false);
  const [isSocketSending, setIsSocketSending] = useState(false);
  const [isConnectingManually, connectManually] = useState(false);
  /**
   * Updated before the next render: nothing may be sent over a connection that has just dropped.
   */
  const canSend = useRef(false);

  const setIsConnected = useCallback((next: boolean) => {
    canSend.current = next;
    setConnected(next);
  }, []);

  useEffect(() => {
    if (!isSocketSending) {
      return;
    }
    const timer = setTimeout(() => {
      show({ title: t('defaultError') });
      // The message may have arrived, so the chat is fetched: by the actions' type texts, since the app
      // starts without these slices.
      dispatch({ type: stateActionType('chatOutbox', 'doubt') });
      dispatch({ type: actionType('chat', 'fetch') });
      setIsSocketSending(false);
    }, SEND_TIMEOUT);
    return () => clearTimeout(timer);
  }, [isSocketSending, show, dispatch]);

  const operations = useMemo(() => {
    const send = (event: string, payload: object) => {
      if (canSend.current) {
        emit(event, payload);
      }
    };
    return {
      sendMessage: (content: string) => {
        if (canSend.current) {
          setIsSocketSending(true);
          send('sendMessage', {
            toUser: auth.selectors.selectAssignedStylist(getState()),
            content,
          });
        }
        return canSend.current;
      },
      joinRoom: (roomId: string) => send('joinRoom', { roomId }),
      leaveRoom: (roomId: string) => send('leaveRoom', { roomId }),
    };
  }, [getState]);

  const connection = useMemo(
    (): SocketConnection => ({
      ...operations,
      isConnected,
      setIsConnected,
      isSocketSending,
      setIsSocketSending,
      isConnectingManually,
      connectManually,
    }),
    [operations, isConnected, setIsConnected, isSocketSending, isConnectingManually],
  );
  return <SocketContext value={connection}>{children}</SocketContext>;
}
