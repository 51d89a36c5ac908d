import { useCallback } from 'react';
import { useCurrentRef } from '@/platform/useCurrentRef';

/**
 * A function that keeps its identity and always runs the latest render's `run`. An effect calls it
 * for what it only reads and does not react to. Not to be called while rendering.
 *
 * React's `useEffectEvent` is meant for this, but stays stale inside `memo` and `forwardRef`.
 */
export const useEvent = <Args extends unknown[], Result>(run: (...args: Args) => Result) => {
  const latest = useCurrentRef(run);
  return useCallback((...args: Args) => latest.current(...args), [latest]);
};
