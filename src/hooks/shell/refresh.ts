import { createContext, useContext } from 'react';
import type { RouteRequest } from '@/routes/service';

/** With a route to open, as a link does that has started the app. */
export type Refresh = (route?: RouteRequest) => void;

export const RefreshContext = createContext<Refresh>(() => {});

/** Starts the whole app below the refresh provider again, as after a launch. The store stays. */
export const useRefresh = () => useContext(RefreshContext);
