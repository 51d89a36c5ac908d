import type { ReactNode } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';

/** Where a drag stood when the finger left: points, and points a second. */
export type PanEnd = { translation: number; velocity: number };

export type PanProps = {
  axis: 'x' | 'y';
  enabled?: boolean;
  /** Points along the axis after which the drag counts. */
  minDistance: number;
  /** Points across the axis that end the attempt before it counts: the finger means to scroll. */
  maxCrossDistance: number;
  /** Follows the finger while it drags. */
  translation: Animated.Value;
  onStart?: () => void;
  onEnd: (end: PanEnd) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};
