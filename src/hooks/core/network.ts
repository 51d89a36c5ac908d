import { createContext, useContext } from 'react';
import type { NetworkRecord } from '@/platform/network/types';

export const NetInfoContext = createContext<NetworkRecord>({});
export const HighSpeedNetworkContext = createContext(true);

/** What the device knows of its network. Whether our server answers is the `network` slice's. */
export const useNetInfo = () => useContext(NetInfoContext);

/** Whether there is room to load videos further ahead. */
export const useIsHighSpeedNetwork = () => useContext(HighSpeedNetworkContext);
