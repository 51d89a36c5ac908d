import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';
import { addListeners, close, run } from '@/api/socket/transport';
import { Config, LOGGER_TRACE_ENABLED } from '@/config/build';
import { useTokenRefresh } from '@/hooks/account/session/useTokenRefresh';
import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useSocket } from '@/hooks/shell/socket';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import type { Action, AppState } from '@/state/kit';
import { network } from '@/state/shell/network';
import { createSocketHandlers } from './socketHandlers';

/** Milliseconds before each new try after the server refused the token; then the app gives up. */
const PAUSES = [0, 2000, 8000, 30_000];
/** A refusal this long after the last one starts afresh. */
const CALM = 60_000;

const getIsRefused = (error: unknown) =>
  typeof error === 'object' &&
  error !== null &&
  (error as { message?: unknown }).message === 'Wrong token';

/** Keeps the app's one socket open, as whoever uses the app, and acts on what comes over it. */
export const useSocketEvents = () => {
  const store = useStore<AppState, Action>();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const isOnline = useAppSelector(network.selectors.selectIsConnected) === true;
  const socket = useSocket();
  const refreshToken = useEvent(useTokenRefresh());
  const events = useRef<readonly string[]>([]);
  const refusals = useRef(0);
  const refusedAt = useRef(0);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);

  const setIsConnected = useEvent((isConnected: boolean) => socket.setIsConnected?.(isConnected));
  const endSending = useEvent(() => socket.setIsSocketSending?.(false));

  const connect = useEvent((token?: string) => {
    clearTimeout(retry.current);
    setIsConnected(false);
    void run({
      url: Config.CHAT_URL,
      token: token ?? credentials.selectors.selectAccessToken(store.getState()) ?? undefined,
      eventsList: events.current,
      debug: LOGGER_TRACE_ENABLED,
    });
  });

  const onError = (error: unknown) => {
    if (typeof error !== 'string' || !error.includes('SocketIO.EngineError')) {
      setIsConnected(false);
    }
    if (!getIsRefused(error)) {
      return;
    }
    // The server may accept the connection before it checks the token, so connecting proves
    // nothing.
    const now = Date.now();
    if (now - refusedAt.current > CALM) {
      refusals.current = 0;
    }
    refusedAt.current = now;
    const pause = PAUSES[refusals.current];
    if (pause !== undefined) {
      refusals.current += 1;
      const again = async () => connect(await refreshToken());
      clearTimeout(retry.current);
      retry.current = setTimeout(again, pause);
    }
  };

  useMountEffect(() => {
    const handlers = {
      connect: () => setIsConnected(true),
      connect_error: onError,
      error: onError,
      disconnect: () => setIsConnected(false),
      ...createSocketHandlers(store, endSending),
    };
    events.current = Object.keys(handlers);
    const listening = addListeners(handlers);
    return () => {
      clearTimeout(retry.current);
      listening.remove();
    };
  });

  // A socket that stayed open would go on receiving the events of the customer who has signed out.
  useOnChange(isSignedIn, close);
  useEffect(() => {
    refusals.current = 0;
    if (isOnline) {
      connect();
    } else {
      setIsConnected(false);
    }
  }, [isSignedIn, isOnline]);

  const { isConnected, isConnectingManually, isSocketSending, connectManually } = socket;
  const connectUnlessSending = useEvent(() => {
    if (!isSocketSending) {
      refusals.current = 0;
      connect();
    }
  });
  useEffect(() => {
    if (isConnectingManually) {
      connectUnlessSending();
    }
  }, [isConnectingManually]);
  useEffect(() => {
    if (isConnected) {
      connectManually?.(false);
    }
  }, [isConnected, connectManually]);
};
