import { useMemo } from 'react';
import { Animated, Easing, spring, timing, useAnimatedValue } from '../animated';
import type { Motion, MotionViewProps, Track } from './types';

export type MotionValue = Animated.Value;

const REST = { restSpeedThreshold: 1.7, restDisplacementThreshold: 0.4 };

export const { useMotionValue, jumpTo, slideTo, springTo }: Motion<MotionValue> = {
  useMotionValue: useAnimatedValue,
  jumpTo: (value, to) => value.setValue(to),
  slideTo: (value, toValue, duration, onEnd) =>
    timing(value, { toValue, duration, easing: Easing.out(Easing.cubic) }).start(() => onEnd?.()),
  springTo: (value, toValue, config, onEnd) =>
    spring(value, { toValue, ...config, ...REST }).start(() => onEnd?.()),
};

const follow = ({ value, map }: Track<MotionValue>, unit?: 'deg') =>
  map
    ? value.interpolate({
        inputRange: [...map.from],
        // Both are allowed, but not in one array.
        outputRange: (unit ? map.to.map(end => `${end}${unit}`) : [...map.to]) as number[],
        extrapolate: 'clamp',
      })
    : value;

export function MotionView({
  opacity,
  translateX,
  translateY,
  rotate,
  style,
  ...view
}: MotionViewProps<MotionValue>) {
  const motion = useMemo(() => {
    const transform = [
      ...(translateX ? [{ translateX: follow(translateX) }] : []),
      ...(translateY ? [{ translateY: follow(translateY) }] : []),
      ...(rotate ? [{ rotate: follow(rotate, 'deg') }] : []),
    ];
    return {
      ...(opacity && { opacity: follow(opacity) }),
      ...(transform.length > 0 && { transform }),
    };
  }, [opacity, translateX, translateY, rotate]);
  return <Animated.View {...view} style={[style, motion]} />;
}
