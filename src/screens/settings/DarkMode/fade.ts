import type { Animated } from 'react-native';
import { withDriver } from '@/platform/animated/driver';
import { COLORS } from '@/theme/colors';

const FADE_DURATION = 500;

/** `darkness` is 0 in the light theme and 1 in the dark one. */
const between = (darkness: Animated.Value, light: string, dark: string) =>
  darkness.interpolate({ inputRange: [0, 1], outputRange: [light, dark] });

export const getBgColor = (darkness: Animated.Value) =>
  between(darkness, COLORS.white, COLORS.background);

export const getBorderColor = (darkness: Animated.Value) =>
  between(darkness, COLORS.grey2, COLORS.containerBackground);

export const handleAnimation = (darkness: Animated.Value, toValue: number) =>
  withDriver(false).timing(darkness, { toValue, duration: FADE_DURATION }).start();
