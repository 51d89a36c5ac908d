import { View } from 'react-native';
import type { TouchAreaProps } from './TouchArea';

/** Browsers know no `hitSlop`. This lies around a small control and takes the presses that miss it. */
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
