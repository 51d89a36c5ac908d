import type { ReactNode } from 'react';
import type { ViewProps } from 'react-native';
import { useOnChange } from '@/hooks/core/lifecycle';
import { Animated, timing, useAnimatedValue } from '@/platform/animated';

type Props = Pick<ViewProps, 'style' | 'pointerEvents'> & {
  isVisible: boolean;
  /** Milliseconds. */
  duration: number;
  children?: ReactNode;
};

/** Fades its children, which stay mounted. The first draw is not animated. */
export function FadeInOut({ isVisible, duration, style, ...props }: Props) {
  const toValue = isVisible ? 1 : 0;
  const opacity = useAnimatedValue(toValue);
  useOnChange(toValue, () => timing(opacity, { toValue, duration }).start());
  return <Animated.View {...props} aria-hidden={!isVisible} style={[style, { opacity }]} />;
}
