/*
 * Renders nothing: it reports its layout on mount, since no view will do so, and calls onFinish
 * from a timer that is held off during a reload.
 */
import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '@/hooks/core/store';
import { app } from '@/state/shell/app';
import { playSplash } from '../bootSplash.web';

const DURATION = 3000;

type Props = { onLayout: () => void; onFinish: () => void };

/** The splash in the HTML page is already playing: this only ends it in time. */
export function AnimatedSplash({ onLayout, onFinish }: Props) {
  const isReloading = useAppSelector(app.selectors.selectIsReloadingByCodePush);
  const tellLayout = useEffectEvent(onLayout);
  const finish = useEffectEvent(onFinish);
  useEffect(() => {
    const end = playSplash();
    tellLayout();
    return end;
  }, []);
  useEffect(() => {
    if (!isReloading) {
      // The time since the page began is taken off: at 1200 ms the timer waits 1800 ms, and after
      // 3000 ms it waits none.
      const timer = setTimeout(finish, Math.max(0, DURATION - performance.now()));
      return () => clearTimeout(timer);
    }
  }, [isReloading]);
  return null;
}
