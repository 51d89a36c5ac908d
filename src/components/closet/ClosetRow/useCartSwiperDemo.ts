import { type RefObject, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useGetState } from '@/hooks/core/store';
import { CART_SWIPERS, explainers } from '@/state/onboarding/explainers';
import type { SwipeRowHandle } from '@/ui/SwipeRow/SwipeRow';

/** Shows once, on a list's first row, that rows can be swiped. True while it plays. */
export const useCartSwiperDemo = (row: RefObject<SwipeRowHandle | null>, isFirst: boolean) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const [isDemoMode, setIsDemoMode] = useState(
    () => isFirst && explainers.selectors.selectCanShowCartSwiper(getState()),
  );
  useMountEffect(() => {
    if (!isDemoMode) {
      return;
    }
    // Not by the clock: a busy app hears late that a panel opened, and would take it for a swipe.
    const end = () => {
      setIsDemoMode(false);
      dispatch(explainers.creators.setIsVisible({ type: CART_SWIPERS, isSeen: true }));
    };
    const timers = [
      setTimeout(() => row.current?.openRight(), 100),
      setTimeout(() => row.current?.close(), 500),
      setTimeout(() => row.current?.openLeft(), 600),
      setTimeout(() => row.current?.close(end), 1000),
    ];
    return () => timers.forEach(clearTimeout);
  });
  return isDemoMode;
};
