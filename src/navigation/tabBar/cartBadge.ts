/*
 * Holds the Cart badge back until the flying picture has landed, by copying the store's count into
 * local state after a delay.
 */
import { useEffect, useState } from 'react';
import { usePrevious } from '@/hooks/core/render';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { closetBadge } from '@/state/closet/closetBadge';
import { TOTAL_ANIMATION_DURATION, useBadgeAnimation } from './flyToCart';

/** How many products are new in the cart: a product counts once its picture has landed. */
export const useCartBadge = () => {
  const badgeCount = useAppSelector(closetBadge.selectors.selectClosetBadge);
  const [count, setCount] = useState(0);
  const previous = usePrevious(badgeCount) ?? 0;

  const updateCount = useEvent(() => {
    // A fall shows at once, since no picture flies for it.
    if (badgeCount < previous) {
      setCount(badgeCount);
      return;
    }
    const timer = setTimeout(setCount, TOTAL_ANIMATION_DURATION, badgeCount);
    // A further change cancels the waiting update, so two quick adds give one step from 0 to 2.
    return () => clearTimeout(timer);
  });
  useEffect(updateCount, [badgeCount]);

  const { cartScaleAnim, badgeOpacityAnim } = useBadgeAnimation({ badgeCount });
  return { count, scale: cartScaleAnim, opacity: badgeOpacityAnim };
};
