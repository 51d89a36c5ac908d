import { useEffect, useImperativeHandle } from 'react';
import { useCurrentRef } from '../useCurrentRef';
import type { KlarnaView as Door } from './types';

/** Klarna's view exists on phones only: here it fails at once. */
export const KlarnaView: Door = ({ ref, onError }) => {
  const fail = useCurrentRef(onError);
  useEffect(() => fail.current(), [fail]);
  useImperativeHandle(ref, () => ({ authorize: () => fail.current() }), [fail]);
  return null;
};
