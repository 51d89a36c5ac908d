import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { Motion, MotionViewProps, Track } from './types';

// The vote card and the sheet belong to the browser's first look, which loads no Reanimated: hence
// this layer. A lazily loaded screen uses Reanimated itself.

export type MotionValue = SharedValue<number>;

const callBack = (onEnd?: () => void) =>
  onEnd &&
  (() => {
    'worklet';
    scheduleOnRN(onEnd);
  });

export const { useMotionValue, jumpTo, slideTo, springTo }: Motion<MotionValue> = {
  useMotionValue: useSharedValue,
  jumpTo: (value, to) => value.set(to),
  slideTo: (value, to, duration, onEnd) =>
    value.set(withTiming(to, { duration, easing: Easing.out(Easing.cubic) }, callBack(onEnd))),
  springTo: (value, to, spring, onEnd) =>
    value.set(withSpring(to, { ...spring, mass: 1 }, callBack(onEnd))),
};

const read = ({ value, map }: Track<MotionValue>) => {
  'worklet';
  return map ? interpolate(value.get(), map.from, map.to, 'clamp') : value.get();
};

/** A view that follows moving values on the UI thread. */
export function MotionView({
  opacity,
  translateX,
  translateY,
  rotate,
  style,
  ...view
}: MotionViewProps<MotionValue>) {
  const motion = useAnimatedStyle(() => {
    const transform = [
      ...(translateX ? [{ translateX: read(translateX) }] : []),
      ...(translateY ? [{ translateY: read(translateY) }] : []),
      ...(rotate ? [{ rotate: `${read(rotate)}deg` }] : []),
    ];
    return {
      ...(opacity && { opacity: read(opacity) }),
      ...(transform.length > 0 && { transform }),
    };
  });
  return <Animated.View {...view} style={[style, motion]} />;
}
