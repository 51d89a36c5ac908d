import { type RefObject, useEffect } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { screenWidth } from '@/config/screen';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { explainers, FILTERS_SORT } from '@/state/onboarding/explainers';

/** Milliseconds before the hint begins, and before each of its two moves. */
const START_DELAY = 300;
const STEP_DELAY = 600;

/** Once on each phone, scrolls the sorts aside and back to show that there are more. */
export const useSortScrollHint = (
  line: RefObject<Pick<ScrollViewInstance, 'scrollTo'> | null>,
  isShown: boolean,
) => {
  const wasSeen = useAppSelector(explainers.selectors.selectWasFiltersSortIntroSeen);
  const setIsVisible = useAction(explainers.creators.setIsVisible);
  const isArmed = isShown && !wasSeen;
  useEffect(() => {
    if (!isArmed) {
      return;
    }
    let isRunning = false;
    const end = () => {
      if (isRunning) {
        isRunning = false;
        setIsVisible({ type: FILTERS_SORT, isSeen: true });
      }
    };
    const timers = [
      setTimeout(() => {
        isRunning = true;
      }, START_DELAY),
      setTimeout(() => line.current?.scrollTo({ x: screenWidth }), START_DELAY + STEP_DELAY),
      setTimeout(
        () => {
          line.current?.scrollTo({ x: 0 });
          end();
        },
        START_DELAY + 2 * STEP_DELAY,
      ),
    ];
    // A hint that was cut short counts as seen.
    return () => {
      timers.forEach(clearTimeout);
      end();
    };
  }, [isArmed, line]);
};
