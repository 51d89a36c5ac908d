import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Animated, timing, useAnimatedValue } from '@/platform/animated';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';

/** Hidden, grown in, turned once, gone. */
const STEPS = [0, 1, 2, 3];

const animate = (value: Animated.Value) => {
  value.setValue(0);
  Animated.sequence([
    timing(value, { toValue: 1, duration: 120, delay: 300 }),
    timing(value, { toValue: 2, duration: 180 }),
    timing(value, { toValue: 3, duration: 240, delay: 180 }),
  ]).start();
};

const getStyle = (value: Animated.Value) => ({
  opacity: value.interpolate({ inputRange: STEPS, outputRange: [0, 0.5, 1, 0] }),
  transform: [
    {
      rotate: value.interpolate({
        inputRange: STEPS,
        outputRange: ['0deg', '0deg', '360deg', '360deg'],
      }),
    },
    { scale: value.interpolate({ inputRange: STEPS, outputRange: [0.65, 0.85, 1.1, 0.5] }) },
  ],
});

type Props = {
  /** The check turns anew with each change. */
  animationKey: number;
  size: number;
};

/** Says that the product is in the cart. */
export function QuickAddCheck({ animationKey, size }: Props) {
  const value = useAnimatedValue(0);
  const [style] = useState(() => getStyle(value));
  useEffect(() => animate(value), [animationKey, value]);
  return (
    <Animated.View
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, styles.check, { borderRadius: size / 2 }, style]}
    >
      <Icon name="check" size={size > 16 ? 14 : 10} color={COLORS.white} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  check: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.lightGreen },
});
