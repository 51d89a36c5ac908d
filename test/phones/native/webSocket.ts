import { WebSocket } from 'ws';
import type { Device } from './device';
import type { Engine } from './engine';

/** The native half of React Native's `WebSocket`, for texts. It reaches only the local service. */
export const createWebSocketModule = ({ serviceUrl }: Device, { emitDeviceEvent }: Engine) => {
  const sockets = new Map<number, WebSocket>();
  return {
    connect(url: string, _protocols: unknown, _options: unknown, id: number) {
      const { pathname, search } = new URL(url);
      const socket = new WebSocket(new URL(pathname + search, serviceUrl));
      sockets.set(id, socket);
      socket
        .on('open', () => emitDeviceEvent('websocketOpen', { id, protocol: '' }))
        .on('message', data =>
          emitDeviceEvent('websocketMessage', { id, type: 'text', data: String(data) }),
        )
        .on('error', ({ message }) => emitDeviceEvent('websocketFailed', { id, message }))
        .on('close', code => emitDeviceEvent('websocketClosed', { id, code, reason: '' }));
    },
    send: (text: string, id: number) => sockets.get(id)?.send(text),
    close: (_code: number, _reason: string, id: number) => sockets.get(id)?.close(),
  };
};
