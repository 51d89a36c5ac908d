import { useCallback, useEffect, useRef, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { timing, useAnimatedValue } from '@/platform/animated';
import type { Notice } from '@/state/shell/notifications';

const FADE_IN_TIME = 300;
const HOLD_TIME = 3000;
const FADE_OUT_TIME = 400;
/** After a press nobody wants to wait. */
const QUICK_FADE_OUT_TIME = 200;
/** Not 0: a view that is fully transparent takes no touches. */
const HIDDEN = 0.001;

/** One notice at a time: it fades in, stays a while, and fades. A newer one takes its place at once. */
export const useToast = () => {
  const [notice, setNotice] = useState<Notice | null>(null);
  const opacity = useAnimatedValue(HIDDEN);
  const holding = useRef<ReturnType<typeof setTimeout>>(undefined);

  const fadeOut = useCallback(
    (duration: number) => {
      clearTimeout(holding.current);
      timing(opacity, { toValue: HIDDEN, delay: 10, duration }).start(
        ({ finished }) => finished && setNotice(null),
      );
    },
    [opacity],
  );
  const show = useCallback(
    (next: Notice) => {
      clearTimeout(holding.current);
      setNotice(next);
      // A browser reads an alert out by itself; a phone's screen reader has to be told.
      AccessibilityInfo.announceForAccessibility(
        [next.title, next.body].filter(Boolean).join('. '),
      );
      timing(opacity, { toValue: 1, duration: FADE_IN_TIME }).start(({ finished }) => {
        if (finished) {
          holding.current = setTimeout(fadeOut, next.slideOutTime || HOLD_TIME, FADE_OUT_TIME);
        }
      });
    },
    [opacity, fadeOut],
  );
  useEffect(
    () => () => {
      opacity.stopAnimation();
      clearTimeout(holding.current);
    },
    [opacity],
  );
  return { notice, opacity, show, dismiss: () => fadeOut(QUICK_FADE_OUT_TIME) };
};
