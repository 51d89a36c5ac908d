import { useMemo } from 'react';
import { IS_TESTING } from '@/config/build';
import { Animated, timing, useAnimatedValue } from '@/platform/animated';

/** Animates a button that adds to the cart: it swells, and for a moment shows a second label. */
export const useAnimatedButton = () => {
  const pulse = useAnimatedValue(0);
  const label = useAnimatedValue(1);
  return useMemo(() => {
    const added = label.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
    const scale = pulse.interpolate({ inputRange: [0, 0.23, 1], outputRange: [1, 1.1, 1] });
    return {
      /** @param keep leaves the second label in place */
      startAnimation: (keep = false) => {
        if (IS_TESTING) {
          return;
        }
        Animated.parallel([
          timing(pulse, { toValue: 1, duration: 400, delay: 200 }),
          Animated.sequence([
            timing(label, { toValue: 0, duration: 240 }),
            ...(keep ? [] : [timing(label, { toValue: 1, duration: 240, delay: 400 })]),
          ]),
        ]).start(() => pulse.setValue(0));
      },
      addStyle: { opacity: label, transform: [{ scale: label }] },
      addedStyle: { opacity: added, transform: [{ scale: added }] },
      backgroundStyle: { transform: [{ scale }] },
    };
  }, [pulse, label]);
};
