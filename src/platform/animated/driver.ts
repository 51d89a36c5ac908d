import { Animated } from 'react-native';

type Value = Animated.Value | Animated.ValueXY;
type Timing = Omit<Animated.TimingAnimationConfig, 'useNativeDriver'>;
type Spring = Omit<Animated.SpringAnimationConfig, 'useNativeDriver'>;

export const withDriver = (useNativeDriver: boolean) => ({
  timing: (value: Value, config: Timing) => Animated.timing(value, { ...config, useNativeDriver }),
  spring: (value: Value, config: Spring) => Animated.spring(value, { ...config, useNativeDriver }),
});
