import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { useOnChange } from './lifecycle';

const AppStateContext = createContext<AppStateStatus | undefined>(undefined);

export function AppStateProvider({ children }: { children?: ReactNode }) {
  const [state, setState] = useState(AppState.currentState as AppStateStatus);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setState);
    return () => subscription.remove();
  }, []);
  return <AppStateContext value={state}>{children}</AppStateContext>;
}

export const useAppState = () => useContext(AppStateContext);

export const useAppIsActive = () => useAppState() === 'active';

const useChange = (from: AppStateStatus, to: AppStateStatus, run: () => void) => {
  const state = useAppState();
  useOnChange(state, previous => {
    if (previous === from && state === to) {
      run();
    }
  });
};

export const useAppReopened = (run: () => void) => useChange('background', 'active', run);
export const useAppResume = (run: () => void) => useChange('inactive', 'active', run);
/** @public */
export const useAppBackgrounded = (run: () => void) => useChange('inactive', 'background', run);
