import { type ReactNode, useMemo, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { screenWidth } from '@/config/screen';
import { useIsFocused } from '@/hooks/core/navigation';
import { LoaderContext } from './loaderContext';
import { STRIP_WIDTH } from './ShimmerStrip';
import { useAnimationLoop } from './useAnimationLoop';

type Props = {
  isLoading: boolean;
  /** Milliseconds of one sweep. */
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** While it is loading, one band of light sweeps across all the placeholders inside it. */
export function ShimmerLoader({ isLoading, duration = 1300, style, children }: Props) {
  const isFocused = useIsFocused();
  const { position } = useAnimationLoop({ duration, isRunning: isFocused && isLoading });
  const container = useRef<ViewInstance>(null);
  const [range, setRange] = useState({ from: 0, to: screenWidth });
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const from = -layout.x - STRIP_WIDTH;
    const to = layout.x + layout.width + STRIP_WIDTH;
    setRange(before => (before.from === from && before.to === to ? before : { from, to }));
  };
  const state = useMemo(
    () => ({
      isLoading,
      container,
      animatedPosition: position.interpolate({
        inputRange: [0, 1],
        outputRange: [range.from, range.to],
      }),
    }),
    [isLoading, position, range],
  );
  return (
    <View
      ref={container}
      style={[styles.container, style]}
      onLayout={measure}
      aria-busy={isLoading}
    >
      <LoaderContext value={state}>{children}</LoaderContext>
    </View>
  );
}

const styles = StyleSheet.create({ container: { width: '100%', alignItems: 'center' } });
