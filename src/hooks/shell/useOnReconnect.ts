import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { network } from '@/state/shell/network';

/** Runs each time that the server can be reached again. */
export const useOnReconnect = (run: () => void) => {
  const isConnected = useAppSelector(network.selectors.selectIsConnected);
  useOnChange(isConnected, () => isConnected && run());
};
