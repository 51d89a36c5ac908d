import { useEffect, useMemo } from 'react';
import { DEBOUNCE_TIME } from '@/config/constants';

type Run<Args extends unknown[]> = (...args: Args) => void;
type Timed<Args extends unknown[]> = {
  call: Run<Args>;
  /** Clears the timer, unless a run is still due. */
  release(): void;
};

/** Runs only the first call of a burst, or, with `leading` false, only the last once it is over. */
const debounce = <Args extends unknown[]>(run: Run<Args>, wait: number, leading: boolean) => {
  let quiet: ReturnType<typeof setTimeout> | undefined;
  const call = (...args: Args) => {
    const isFirst = quiet === undefined;
    clearTimeout(quiet);
    quiet = setTimeout(() => {
      quiet = undefined;
      if (!leading) {
        run(...args);
      }
    }, wait);
    if (leading && isFirst) {
      run(...args);
    }
  };
  const release = () => {
    if (leading) {
      clearTimeout(quiet);
      quiet = undefined;
    }
  };
  return { call, release };
};

/** Runs at most once in each wait; the last call made meanwhile runs at its end. */
const throttle = <Args extends unknown[]>(run: Run<Args>, wait: number, noTrailing: boolean) => {
  let waiting: ReturnType<typeof setTimeout> | undefined;
  let latest: Args | undefined;
  const start = (args: Args) => {
    waiting = setTimeout(() => {
      waiting = undefined;
      const next = latest;
      latest = undefined;
      if (next) {
        start(next);
      }
    }, wait);
    run(...args);
  };
  const call = (...args: Args) => {
    if (waiting === undefined) {
      start(args);
    } else if (!noTrailing) {
      latest = args;
    }
  };
  const release = () => {
    if (!latest) {
      clearTimeout(waiting);
      waiting = undefined;
    }
  };
  return { call, release };
};

/**
 * Keeps one wrapper, and its timing, while the inputs stay the same. It calls the newest function
 * that came with these inputs, so a run that is still due when they change acts on the old ones.
 */
const useTimed = <Args extends unknown[]>(
  run: Run<Args>,
  inputs: readonly unknown[],
  wrap: (run: Run<Args>) => Timed<Args>,
) => {
  const timed = useMemo(() => {
    const held = { run };
    return { held, ...wrap((...args) => held.run(...args)) };
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says when to start afresh
  }, inputs);
  timed.held.run = run;
  useEffect(() => timed.release, [timed]);
  return timed.call;
};

/** For taps: the first acts at once, and repeats are dropped until none came for the wait. */
export const useDebounceCallback = <Args extends unknown[]>(
  run: Run<Args>,
  inputs: readonly unknown[] = [],
  wait = DEBOUNCE_TIME,
  leading = true,
) => useTimed(run, inputs, latest => debounce(latest, wait, leading));

export const useThrottleCallback = <Args extends unknown[]>(
  run: Run<Args>,
  inputs: readonly unknown[] = [],
  wait = DEBOUNCE_TIME,
  noTrailing = false,
) => useTimed(run, inputs, latest => throttle(latest, wait, noTrailing));
