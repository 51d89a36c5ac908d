import { useOnChange } from '@/hooks/core/lifecycle';
import { Easing, timing, useAnimatedValue } from '@/platform/animated';

const DURATION = 360;

/** A style that starts at this scale, and eases to each new one. */
export const useEasedScale = (toValue: number) => {
  const scale = useAnimatedValue(toValue);
  useOnChange(toValue, () =>
    timing(scale, { toValue, duration: DURATION, easing: Easing.out(Easing.quad) }).start(),
  );
  return { transform: [{ scale }] };
};
