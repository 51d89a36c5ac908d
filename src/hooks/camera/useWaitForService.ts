import { useStore } from 'react-redux';
import { checkHealth } from '@/api/endpoints/shell';
import { useEvent } from '@/hooks/core/useEvent';
import type { Action, AppState } from '@/state/kit';
import { network } from '@/state/shell/network';

/** Gives a function that ends once the service answers, and says whether it had to wait for that. */
export const useWaitForService = () => {
  const { getState, dispatch, subscribe } = useStore<AppState, Action>();
  return useEvent(async () => {
    const { ok } = await checkHealth();
    if (!ok) {
      // `NetworkProvider` goes on asking.
      dispatch(network.creators.connectionChanged(false));
      await new Promise<void>(resolve => {
        const stop = subscribe(() => {
          if (network.selectors.selectIsConnected(getState())) {
            stop();
            resolve();
          }
        });
      });
    }
    return !ok;
  });
};
