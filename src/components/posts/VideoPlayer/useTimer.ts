import { useCallback, useEffect, useRef, useState } from 'react';
import { milisecondsToSeconds } from './time';

const TICK = 128;

type Options = {
  isRunning: boolean;
  /** Milliseconds at which it stops counting. */
  duration: number;
};

/** A stopwatch in whole seconds. Pauses don't count; the runs add up until it is reset. */
export const useTimer = ({ isRunning, duration }: Options) => {
  const [seconds, setSeconds] = useState(0);
  const elapsed = useRef(0);
  const tick = useRef<ReturnType<typeof setInterval>>(undefined);

  useEffect(() => {
    if (!isRunning) {
      return;
    }
    const start = Date.now();
    const before = elapsed.current;
    const update = () => {
      elapsed.current = Math.min(duration, before + Date.now() - start);
      setSeconds(milisecondsToSeconds(elapsed.current));
    };
    tick.current = setInterval(update, TICK);
    return () => {
      if (tick.current !== undefined) {
        clearInterval(tick.current);
        update();
      }
    };
  }, [isRunning, duration]);

  const reset = useCallback(() => {
    clearInterval(tick.current);
    tick.current = undefined;
    elapsed.current = 0;
    setSeconds(0);
  }, []);
  return [seconds, reset] as const;
};
