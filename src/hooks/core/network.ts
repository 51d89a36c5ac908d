import { createContext, useContext } from 'react';
import type { NetworkRecord } from '@/platform/network/types';

export const NetInfoContext = createContext<NetworkRecord>({});
export const HighSpeedNetworkContext = createContext(true);

/** The device's network status. Whether our server is reachable is in the `network` slice. */
export const useNetInfo = () => useContext(NetInfoContext);

/** Whether the connection is fast enough to preload more videos. */
export const useIsHighSpeedNetwork = () => useContext(HighSpeedNetworkContext);
