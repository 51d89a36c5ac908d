import { type EffectCallback, useEffect, useRef } from 'react';
import { useEvent } from './useEvent';

/** An effect that runs once, with the values of the first render. */
export const useMountEffect = (run: EffectCallback) => {
  const onMount = useEvent(run);
  useEffect(onMount, []);
};

/** Runs on unmount, with the values of the last render. */
export const useUnmountEffect = (run: () => void) => {
  const onUnmount = useEvent(run);
  useEffect(() => onUnmount, []);
};

/** Runs after each render in which `value` differs from the one before; never on mount. */
export const useOnChange = <Value>(value: Value, run: (previous: Value) => void) => {
  const onChange = useEvent(run);
  const last = useRef(value);
  useEffect(() => {
    const previous = last.current;
    last.current = value;
    if (!Object.is(previous, value)) {
      onChange(previous);
    }
  }, [value]);
};
