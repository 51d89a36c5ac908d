import { createContext, useContext } from 'react';

export const RefreshContext = createContext<() => void>(() => {});

/** Starts the whole app below the refresh provider again, as after a launch. The store stays. */
export const useRefresh = () => useContext(RefreshContext);
