import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';

export type GradientProps = Pick<ViewProps, 'style' | 'pointerEvents' | 'testID'> & {
  colors: readonly [string, string, ...string[]];
  /** Where each colour stands, from 0 to 1. Spread evenly when absent. */
  locations?: readonly [number, number, ...number[]];
  /** Degrees, clockwise from upwards: 180, from top to bottom, when absent. */
  angle?: number;
  children?: ReactNode;
};
