import { useEffect, useRef } from 'react';
import { network } from '@/state/shell/network';
import { useAppState } from './appState';
import { useIsFocused } from './navigation';
import { useAppSelector } from './store';
import { useEvent } from './useEvent';

/** Milliseconds. Each pause is twice as long as the last, so that a server in trouble can recover. */
const SHORTEST_PAUSE = 5000;
const LONGEST_PAUSE = 60_000;

/**
 * For what a screen can't do without: loads it again a while after each failure, for as long as the
 * customer looks at its placeholders. `isMissing` must be false while a request is under way, as
 * `selectHasFailedToLoad` of each slice is.
 */
export const useTryAgain = (isMissing: boolean, load: () => void) => {
  const isFocused = useIsFocused();
  const isLookedAt = useAppState() !== 'background' && isFocused;
  const isWanted = isLookedAt && isMissing;
  const isConnected = useAppSelector(network.selectors.selectIsConnected);
  const pause = useRef(SHORTEST_PAUSE);
  const tryAgain = useEvent(() => {
    pause.current = Math.min(pause.current * 2, LONGEST_PAUSE);
    load();
  });
  useEffect(() => {
    if (isLookedAt) {
      pause.current = SHORTEST_PAUSE;
    }
  }, [isLookedAt]);
  useEffect(() => {
    if (!isMissing) {
      const calm = setTimeout(() => {
        pause.current = SHORTEST_PAUSE;
      }, LONGEST_PAUSE);
      return () => clearTimeout(calm);
    }
  }, [isMissing]);

  const wasConnected = useRef(isConnected);
  useEffect(() => {
    // Soon, but the next pause is no shorter for it: each failure of a server in trouble counts as a lost
    // connection, which the next health check finds again.
    const isBack = isConnected && !wasConnected.current;
    wasConnected.current = isConnected;
    if (isWanted) {
      const timer = setTimeout(tryAgain, isBack ? SHORTEST_PAUSE : pause.current);
      return () => clearTimeout(timer);
    }
  }, [isWanted, isConnected, tryAgain]);
};

/** Loads what a screen shows: at first, for each new input, and again after a failure. */
export const useLoad = (load: () => void, inputs: readonly unknown[], hasFailed: boolean) => {
  const start = useEvent(load);
  useEffect(() => start(), [start, ...inputs]);
  useTryAgain(hasFailed, start);
};
