import { createContext, useContext } from 'react';

/** The app's one connection over which the server speaks first. */
export type SocketConnection = {
  /** Writes to the customer's stylist. Does nothing without a connection, as the next two. */
  sendMessage(content: string): void;
  isConnected: boolean;
  setIsConnected(isConnected: boolean): void;
  /** A message is on its way and the server has not answered it. */
  isSocketSending: boolean;
  setIsSocketSending(isSending: boolean): void;
  /** Starts and ends the delivery of a live show's events. */
  joinRoom(roomId: string): void;
  leaveRoom(roomId: string): void;
  /** A screen asked for a new connection, and it does not stand yet. */
  isConnectingManually: boolean;
  connectManually(isWanted: boolean): void;
};

export const SocketContext = createContext<Partial<SocketConnection>>({});

export const useSocket = () => useContext(SocketContext);
