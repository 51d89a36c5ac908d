import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useOnChange } from '@/hooks/core/lifecycle';

const EASING = { duration: 360, easing: Easing.out(Easing.quad) };

/** A style that starts at this scale, and eases to each new one. */
export const useEasedScale = (toValue: number) => {
  const scale = useSharedValue(toValue);
  useOnChange(toValue, () => scale.set(withTiming(toValue, EASING)));
  return useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
};
