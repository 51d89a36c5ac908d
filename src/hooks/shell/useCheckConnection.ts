import { useDispatch } from 'react-redux';
import { checkHealth } from '@/api/endpoints/shell';
import { useEvent } from '@/hooks/core/useEvent';
import { network } from '@/state/shell/network';

/** Asks the server whether it can be reached. A "yes" sends what waits for the network. */
export const useCheckConnection = () => {
  const dispatch = useDispatch();
  return useEvent(async () => {
    const { ok } = await checkHealth();
    dispatch(network.creators.connectionChanged(ok));
  });
};
