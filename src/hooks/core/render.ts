import { useCallback, useEffect, useRef } from 'react';

/** The value of the render before this one. */
export const usePrevious = <Value>(value: Value) => {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  return previous.current;
};

/** Always the newest value, for callbacks that are made once. */
export const useCurrentRef = <Value>(value: Value) => {
  const current = useRef(value);
  current.current = value;
  return current;
};

/** Runs at most once in the component's life, whatever the inputs do. */
export const useCallbackOnce = <Result>(run: () => Result, inputs: readonly unknown[] = []) => {
  const wasCalled = useRef(false);
  return useCallback(() => {
    if (wasCalled.current) {
      return undefined;
    }
    wasCalled.current = true;
    return run();
  }, inputs);
};
