import { createContext, useContext } from 'react';

export type NetworkFacts = { isHighSpeed: boolean };

export const NetworkFactsContext = createContext<NetworkFacts>({ isHighSpeed: true });

/** Whether there is room to load videos further ahead. */
export const useIsHighSpeedNetwork = () => useContext(NetworkFactsContext).isHighSpeed;
