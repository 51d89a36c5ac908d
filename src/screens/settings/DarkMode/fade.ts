import { interpolateColor, type SharedValue, withTiming } from 'react-native-reanimated';
import { COLORS } from '@/theme/colors';

const FADE_DURATION = 500;

/** `darkness` is 0 in the light theme and 1 in the dark one. */
const between = (light: string, dark: string) => (darkness: number) => {
  'worklet';
  return interpolateColor(darkness, [0, 1], [light, dark]);
};

export const getBgColor = between(COLORS.white, COLORS.background);
export const getBorderColor = between(COLORS.grey2, COLORS.containerBackground);

export const handleAnimation = (darkness: SharedValue<number>, toValue: number) =>
  darkness.set(withTiming(toValue, { duration: FADE_DURATION }));
