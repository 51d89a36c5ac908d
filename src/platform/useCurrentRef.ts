import { useInsertionEffect, useRef } from 'react';

/**
 * The latest render's value, for listeners that are attached once. For the views of this folder,
 * which may not import `useEvent` from src/hooks.
 */
export const useCurrentRef = <Value>(value: Value) => {
  const ref = useRef(value);
  useInsertionEffect(() => {
    ref.current = value;
  });
  return ref;
};
