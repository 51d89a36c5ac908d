import type { Socket } from 'socket.io-client';
import { captureException } from '@/platform/errorReporting/report';
import { loadClient } from './loadClient';

export type Connection = {
  url: string;
  /** None for a guest. */
  token?: string;
  eventsList: readonly string[];
  /** Writes the name of each event to the log. */
  debug: boolean;
};

export type SocketHandlers = Readonly<Record<string, (payload: unknown) => void>>;

let socket: Socket | undefined;
let newest = 0;
const listeners = new Set<SocketHandlers>();

/** A handler that throws on the server's payload does not affect the others. */
const deliver = (event: string, payload: unknown) => {
  for (const handlers of listeners) {
    try {
      handlers[event]?.(payload);
    } catch (error) {
      captureException(error, { extra: { event } });
    }
  }
};

/** Also calls off a connection whose client is still loading. */
export const close = () => {
  newest += 1;
  socket?.offAny().removeAllListeners();
  socket?.disconnect();
  socket = undefined;
};

/** Opens the app's one socket, in place of the one that is open. */
export const run = async ({ url, token, eventsList, debug }: Connection) => {
  close();
  const own = newest;
  try {
    const { io } = await loadClient();
    if (own !== newest) {
      return;
    }
    // socket.io reconnects after a dropped connection, but not after the server refused one.
    socket = io(url, {
      auth: token ? { token } : {},
      forceNew: true,
      transports: ['websocket'],
    });
  } catch (error) {
    deliver('connect_error', error);
    return;
  }
  for (const event of eventsList) {
    socket.on(event, payload => deliver(event, payload));
  }
  if (debug) {
    socket.onAny(event => console.warn(`Socket: ${event}`));
  }
};

export const emit = (event: string, payload: object) => {
  socket?.emit(event, payload);
};

export const addListeners = (handlers: SocketHandlers) => {
  listeners.add(handlers);
  return { remove: () => void listeners.delete(handlers) };
};
