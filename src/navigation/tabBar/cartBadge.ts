import { useEffect, useState } from 'react';
import { usePrevious } from '@/hooks/core/render';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { Animated, spring, timing, useAnimatedValue } from '@/platform/animated';
import { closetBadge } from '@/state/closet/closetBadge';

/** Milliseconds from an add to the cart until its picture has landed there. */
const TOTAL_ANIMATION_DURATION = 815;

/** How many products are new in the cart: a product counts once its picture has landed. */
export const useCartBadge = () => {
  const source = useAppSelector(closetBadge.selectors.selectClosetBadge);
  const [count, setCount] = useState(0);
  const previous = usePrevious(source) ?? 0;
  const scale = useAnimatedValue(1);
  const opacity = useAnimatedValue(1);

  const updateCount = useEvent(() => {
    if (source < previous) {
      setCount(source);
      return;
    }
    const timer = setTimeout(setCount, TOTAL_ANIMATION_DURATION, source);
    return () => clearTimeout(timer);
  });
  useEffect(updateCount, [source]);

  const bounceIfGrown = useEvent(() => {
    if (source <= previous) {
      return;
    }
    const dip = Animated.sequence([
      Animated.delay(645),
      Animated.parallel([
        Animated.sequence([
          timing(scale, { toValue: 0.75, duration: 70 }),
          spring(scale, { toValue: 1, friction: 4, tension: 50 }),
        ]),
        Animated.sequence([
          timing(opacity, { toValue: previous === 0 ? 0 : 1, duration: 0 }),
          timing(opacity, { toValue: 1, duration: 100 }),
        ]),
      ]),
    ]);
    dip.start();
    return () => dip.stop();
  });
  useEffect(bounceIfGrown, [source]);

  return { count, scale, opacity };
};
