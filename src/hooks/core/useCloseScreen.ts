import { StackActions } from '@react-navigation/native';
import { useNavigation, useRouteKey } from './navigation';
import { useEvent } from './useEvent';

/**
 * Closes this very screen, whatever has opened over it, and does nothing once it is gone. For what
 * ends late or twice: going back would then close another screen. Says whether it was still open.
 */
export const useCloseScreen = () => {
  const { dispatch, getState } = useNavigation();
  const key = useRouteKey();
  return useEvent(() => {
    const stack = getState();
    const isOpen = !!stack && stack.routes.findIndex(route => route.key === key) > 0;
    if (isOpen) {
      dispatch({ ...StackActions.pop(), source: key, target: stack.key });
    }
    return isOpen;
  });
};
