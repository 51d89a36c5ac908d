import type { Insets } from 'react-native';

/** The `hitSlop` of the control that it stands in. */
export type TouchAreaProps = { slop: Insets | number };

/** On phones a control's `hitSlop` is enough. */
export function TouchArea(_props: TouchAreaProps) {
  return null;
}
