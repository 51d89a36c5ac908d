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
  /** Once the connection is back. It has a length of its own: a customer need not wait out a long pause. */
  const pauseWhenBack = useRef(SHORTEST_PAUSE);
  const reset = useEvent(() => {
    pause.current = SHORTEST_PAUSE;
    pauseWhenBack.current = SHORTEST_PAUSE;
  });
  useEffect(() => {
    if (isLookedAt) {
      reset();
    }
  }, [isLookedAt, reset]);
  useEffect(() => {
    if (!isMissing) {
      const calm = setTimeout(reset, LONGEST_PAUSE);
      return () => clearTimeout(calm);
    }
  }, [isMissing, reset]);

  const tryAgain = useEvent(load);
  const tryAgainAfter = useEvent((wait: { current: number }) => {
    const timer = setTimeout(() => {
      wait.current = Math.min(wait.current * 2, LONGEST_PAUSE);
      tryAgain();
    }, wait.current);
    return () => clearTimeout(timer);
  });
  useEffect(() => (isWanted ? tryAgainAfter(pause) : undefined), [isWanted, tryAgainAfter]);

  // A connection that is back has a timer of its own, which never puts off the other. A server in trouble
  // seems to come back again and again: each of its failures counts as a lost connection, and any other
  // answer as a new one.
  const wasConnected = useRef(isConnected);
  useEffect(() => {
    const isBack = isConnected && !wasConnected.current;
    wasConnected.current = isConnected;
    return isWanted && isBack ? tryAgainAfter(pauseWhenBack) : undefined;
  }, [isWanted, isConnected, tryAgainAfter]);
};

/** Loads what a screen shows: at first, for each new input, and again after a failure. */
export const useLoad = (load: () => void, inputs: readonly unknown[], hasFailed: boolean) => {
  const start = useEvent(load);
  useEffect(() => start(), [start, ...inputs]);
  useTryAgain(hasFailed, start);
};
