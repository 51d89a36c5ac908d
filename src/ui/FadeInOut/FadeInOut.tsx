import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useOnChange } from '@/hooks/core/lifecycle';

type Props = Pick<ViewProps, 'style' | 'pointerEvents'> & {
  isVisible: boolean;
  /** Milliseconds. */
  duration: number;
  children?: ReactNode;
};

/** Fades its children, which stay mounted. The first draw is not animated. */
export function FadeInOut({ isVisible, duration, style, ...props }: Props) {
  const toValue = isVisible ? 1 : 0;
  const opacity = useSharedValue(toValue);
  useOnChange(toValue, () => opacity.set(withTiming(toValue, { duration })));
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View {...props} aria-hidden={!isVisible} style={[style, fade]} />;
}
