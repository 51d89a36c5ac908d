import { useDeferredValue, useEffect, useRef } from 'react';
import { useEvent } from './useEvent';

/** The value of the render before this one. */
export const usePrevious = <Value>(value: Value) => {
  const previous = useRef<Value>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  return previous.current;
};

/**
 * False in a component's first render. A second one follows, which touches may interrupt. No `List` may get
 * other data in it.
 */
export const useIsFirstRenderOver = () => useDeferredValue(true, false);

/** Runs at most once in the component's life. */
export const useCallbackOnce = <Result>(run: () => Result) => {
  const wasCalled = useRef(false);
  return useEvent(() => {
    if (wasCalled.current) {
      return undefined;
    }
    wasCalled.current = true;
    return run();
  });
};

/** True on the one render on which a loading flag has fallen. */
export const useIsRefresh = (isLoading: boolean | null | undefined) =>
  !!usePrevious(isLoading) && !isLoading;

/** Turns true when the first request that ran while the screen was open has ended. */
export const useIsAnswered = (isLoading: boolean) => {
  const wasLoading = useRef(false);
  const isAnswered = useRef(false);
  isAnswered.current ||= wasLoading.current && !isLoading;
  wasLoading.current = isLoading;
  return isAnswered.current;
};
