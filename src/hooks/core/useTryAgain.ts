import { useEffect } from 'react';
import { useIsFocused } from './navigation';
import { useEvent } from './useEvent';

/** Milliseconds. */
const PAUSE = 5000;

/**
 * For what a screen can't do without: loads it again a while after each failure, for as long as the
 * customer looks at its placeholders. `isMissing` must be false while a request is under way.
 */
export const useTryAgain = (isMissing: boolean, load: () => void) => {
  const isWanted = useIsFocused() && isMissing;
  const tryAgain = useEvent(load);
  useEffect(() => {
    if (isWanted) {
      const timer = setTimeout(tryAgain, PAUSE);
      return () => clearTimeout(timer);
    }
  }, [isWanted, tryAgain]);
};
