import { useEffect, useState } from 'react';

/** True from so many milliseconds after the mount on. */
export const useHasWaited = (milliseconds: number) => {
  const [hasWaited, setHasWaited] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setHasWaited, milliseconds, true);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return hasWaited;
};

/** Makes a hook that returns its input, but `delayed` only after that has lasted for some time. */
export const createUseDelayedValue =
  <Value>(delayed: Value, milliseconds: number) =>
  (input: Value) => {
    const [output, setOutput] = useState(input);
    useEffect(() => {
      if (input === delayed) {
        const timer = setTimeout(setOutput, milliseconds, input);
        return () => clearTimeout(timer);
      }
      setOutput(input);
    }, [input]);
    return output;
  };
