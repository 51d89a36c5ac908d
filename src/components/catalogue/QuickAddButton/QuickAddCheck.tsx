import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';

/** Hidden, grown in, turned once, gone. */
const STEPS = [0, 1, 2, 3];

const animate = (value: SharedValue<number>) => {
  value.set(0);
  value.set(
    withSequence(
      // Reduced motion would leave out all but the last step, and with them the whole check.
      ReduceMotion.Never,
      withDelay(300, withTiming(1, { duration: 120 })),
      withTiming(2, { duration: 180 }),
      withDelay(180, withTiming(3, { duration: 240 })),
    ),
  );
};

type Props = {
  /** The check turns anew with each change. */
  animationKey: number;
  size: number;
};

/** Says that the product is in the cart. */
export function QuickAddCheck({ animationKey, size }: Props) {
  const value = useSharedValue(0);
  useEffect(() => animate(value), [animationKey]);
  const turning = useAnimatedStyle(() => ({
    opacity: interpolate(value.get(), STEPS, [0, 0.5, 1, 0]),
    transform: [
      { rotate: `${interpolate(value.get(), STEPS, [0, 0, 360, 360])}deg` },
      { scale: interpolate(value.get(), STEPS, [0.65, 0.85, 1.1, 0.5]) },
    ],
  }));
  return (
    <Animated.View
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, styles.check, { borderRadius: size / 2 }, turning]}
    >
      <Icon name="check" size={size > 16 ? 14 : 10} color={COLORS.white} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  check: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.lightGreen },
});
