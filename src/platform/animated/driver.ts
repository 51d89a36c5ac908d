import type { Animated } from 'react-native';
import { Animated as BaseAnimated } from './base';

type Value = Animated.Value | Animated.ValueXY;
type Timing = Omit<Animated.TimingAnimationConfig, 'useNativeDriver'>;
type Spring = Omit<Animated.SpringAnimationConfig, 'useNativeDriver'>;

// A JS-driven animation would hold up `InteractionManager`'s tasks, and a looping one for good.
// Native-driven ones never do.
const isInteraction = false;

export const withDriver = (useNativeDriver: boolean) => ({
  timing: (value: Value, config: Timing) =>
    BaseAnimated.timing(value, { isInteraction, ...config, useNativeDriver }),
  spring: (value: Value, config: Spring) =>
    BaseAnimated.spring(value, { isInteraction, ...config, useNativeDriver }),
});
