import { useInsertionEffect, useRef } from 'react';

/** The latest render's value, for listeners that are attached once. */
export const useCurrentRef = <Value>(value: Value) => {
  const ref = useRef(value);
  // An insertion effect runs before all other effects, the children's too.
  useInsertionEffect(() => {
    ref.current = value;
  });
  return ref;
};
