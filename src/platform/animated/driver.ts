import type { Animated } from 'react-native';
import { Animated as Kit } from './kit';

type Value = Animated.Value | Animated.ValueXY;
type Timing = Omit<Animated.TimingAnimationConfig, 'useNativeDriver'>;
type Spring = Omit<Animated.SpringAnimationConfig, 'useNativeDriver'>;

// Moved by the script, an animation would hold up whatever waits for the customer's interactions to
// end; one that loops, for good. On phones none does.
const isInteraction = false;

export const withDriver = (useNativeDriver: boolean) => ({
  timing: (value: Value, config: Timing) =>
    Kit.timing(value, { isInteraction, ...config, useNativeDriver }),
  spring: (value: Value, config: Spring) =>
    Kit.spring(value, { isInteraction, ...config, useNativeDriver }),
});
