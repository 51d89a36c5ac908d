import { useEffect, useRef } from 'react';
import { useNavigation } from './navigation';
import { useEvent } from './useEvent';

/** Closes the screen on the next tick, unless it has gone by then. `onClose` runs at once. */
export const useGoBackSoon = (onClose?: () => void) => {
  const { goBack } = useNavigation();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useEvent(() => {
    // A sheet can still be pressed on its way out: a second step back would close what lies below.
    if (timer.current === undefined) {
      onClose?.();
      timer.current = setTimeout(goBack);
    }
  });
};
