import { createContext, useContext } from 'react';

/** The app's one socket, over which the server pushes events. */
export type SocketConnection = {
  /** Writes to the customer's stylist. Without a connection nothing is sent, and it gives false. */
  sendMessage(content: string): boolean;
  isConnected: boolean;
  setIsConnected(isConnected: boolean): void;
  /** A message is on its way and the server has not answered it. */
  isSocketSending: boolean;
  setIsSocketSending(isSending: boolean): void;
  /** Starts and ends the delivery of a live show's events. They do nothing without a connection. */
  joinRoom(roomId: string): void;
  leaveRoom(roomId: string): void;
  /** A screen asked for a reconnect, which has not succeeded yet. */
  isConnectingManually: boolean;
  connectManually(isWanted: boolean): void;
};

export const SocketContext = createContext<Partial<SocketConnection>>({});

export const useSocket = () => useContext(SocketContext);
