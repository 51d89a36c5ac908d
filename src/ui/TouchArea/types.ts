import type { Insets } from 'react-native';

/** The `hitSlop` of the control that it stands in. */
export type TouchAreaProps = { slop: Insets | number };
