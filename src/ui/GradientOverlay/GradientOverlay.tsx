import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gradient } from '@/platform/gradient';
import { makeGradientConfig, type Point } from './makeGradientConfig';

const DEFAULT_COLORS = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 0.4)'];
const DEFAULT_LOCATIONS = [0, 1];
const DEFAULT_START = { x: 0, y: 0 };
const DEFAULT_STOP = { x: 0, y: 1 };

type Props = {
  colors?: readonly string[];
  /** Where each colour stands between start and stop, from 0 to 1. */
  locations?: readonly number[];
  start?: Point;
  stop?: Point;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  /** Styles the layer that holds the children, over the gradient. */
  contentStyle?: StyleProp<ViewStyle>;
  pointerEvents?: ViewStyle['pointerEvents'];
  children?: ReactNode;
};

/** Shades what it lies over. Touches pass through unless `pointerEvents` says otherwise. */
export function GradientOverlay({
  colors = DEFAULT_COLORS,
  locations = DEFAULT_LOCATIONS,
  start = DEFAULT_START,
  stop = DEFAULT_STOP,
  borderRadius = 0,
  style,
  contentStyle,
  pointerEvents = 'none',
  children,
}: Props) {
  const gradient = makeGradientConfig(colors, locations, start, stop);
  return (
    <View style={[styles.box, { borderRadius, pointerEvents }, style]}>
      {gradient && <Gradient {...gradient} style={[StyleSheet.absoluteFill, { borderRadius }]} />}
      {children ? <View style={[styles.content, contentStyle]}>{children}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', height: 100 },
  content: { position: 'absolute', width: '100%' },
});
