import type { Action } from './types';

export const NETWORK_MOUNT_POINT = 'network';
export const CONNECTION_CHANGED = '@NETWORK_CONNECTION_CHANGED';
export const QUEUE_FOR_LATER = '@NETWORK_QUEUE_FOR_LATER';

/** Whether the server can be reached, as far as the last request tells. */
export const connectionChanged = (isConnected: boolean): Action<boolean> => ({
  type: CONNECTION_CHANGED,
  payload: isConnected,
});

/** Keeps a request that failed for lack of network, to be started again when it is back. */
export const queueForLater = (action: Action): Action<Action> => ({
  type: QUEUE_FOR_LATER,
  payload: action,
});
