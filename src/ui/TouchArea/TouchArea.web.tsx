import { View } from 'react-native';
import type { TouchAreaProps } from './TouchArea';

/** Stands in for `hitSlop`, which browsers ignore: it takes the presses that just miss a control. */
export function TouchArea({ slop }: TouchAreaProps) {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof slop === 'number' ? { top: slop, right: slop, bottom: slop, left: slop } : slop;
  return (
    <View
      aria-hidden
      style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }}
    />
  );
}
