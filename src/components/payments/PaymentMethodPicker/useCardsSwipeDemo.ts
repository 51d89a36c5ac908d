import { type RefObject, useEffect, useState } from 'react';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { CREDIT_CARDS, explainers } from '@/state/onboarding/explainers';
import type { SwipeRowHandle } from '@/ui/SwipeRow/SwipeRow';

/** Milliseconds after the row appears. */
const OPEN_AT = 200;
const CLOSE_AT = 600;
const END_AT = 1000;

/** Shows once on this phone that a card can be swiped. True while it plays. */
export const useCardsSwipeDemo = (row: RefObject<SwipeRowHandle | null>, isFirst: boolean) => {
  const wasSeen = useAppSelector(explainers.selectors.selectWasCardsIntroSeen);
  const [isDemoMode, setIsDemoMode] = useState(isFirst && !wasSeen);
  const setIsVisible = useAction(explainers.creators.setIsVisible);
  useEffect(() => {
    if (!isDemoMode) {
      return;
    }
    const timers = [
      setTimeout(() => row.current?.openRight(), OPEN_AT),
      setTimeout(() => row.current?.close(), CLOSE_AT),
      setTimeout(() => {
        setIsDemoMode(false);
        setIsVisible({ type: CREDIT_CARDS, isSeen: true });
      }, END_AT),
    ];
    return () => timers.forEach(clearTimeout);
  }, [isDemoMode, row]);
  return isDemoMode;
};
