import type { NetworkRecord } from './types';

/** A device that doesn't know yet counts as online. */
export const getIsOnline = ({ isConnected, isInternetReachable }: NetworkRecord) =>
  isConnected !== false && isInternetReachable !== false;
