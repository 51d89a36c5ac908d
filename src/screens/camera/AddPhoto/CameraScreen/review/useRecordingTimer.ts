import { useEffect, useRef, useState } from 'react';
import { IS_IOS } from '@/config/build';
import { MAX_VIDEO_DURATION_MS } from '@/config/capture';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { orderReview } from '@/state/camera/orderReview';

const { selectIsRecording, selectShouldBeRecording, selectResetTimer } = orderReview.selectors;

const TICK = 128;

/** Whole seconds recorded since the component was made, up to a clip's longest. Pauses don't count. */
export const useRecordingTimer = () => {
  const isRunning = useAppSelector(IS_IOS ? selectIsRecording : selectShouldBeRecording);
  const [seconds, setSeconds] = useState(0);
  /** Milliseconds. */
  const elapsed = useRef(0);
  const tick = useRef<ReturnType<typeof setInterval>>(undefined);

  useEffect(() => {
    if (!isRunning) {
      return;
    }
    const start = Date.now();
    const before = elapsed.current;
    const update = () => {
      elapsed.current = Math.min(MAX_VIDEO_DURATION_MS, before + Date.now() - start);
      setSeconds(Math.trunc(elapsed.current / 1000));
    };
    tick.current = setInterval(update, TICK);
    return () => {
      if (tick.current !== undefined) {
        clearInterval(tick.current);
        update();
      }
    };
  }, [isRunning]);

  useOnChange(useAppSelector(selectResetTimer), () => {
    clearInterval(tick.current);
    tick.current = undefined;
    elapsed.current = 0;
    setSeconds(0);
  });
  return seconds;
};
