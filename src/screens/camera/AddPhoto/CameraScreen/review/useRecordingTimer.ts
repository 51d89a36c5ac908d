import { useTimer } from '@/components/posts/VideoPlayer/useTimer';
import { IS_IOS } from '@/config/build';
import { MAX_VIDEO_DURATION_MS } from '@/config/capture';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { orderReview } from '@/state/camera/orderReview';

const { selectIsRecording, selectShouldBeRecording, selectResetTimer } = orderReview.selectors;

/** Whole seconds recorded since the component was made. Pauses don't count. */
export const useRecordingTimer = () => {
  const isRunning = useAppSelector(IS_IOS ? selectIsRecording : selectShouldBeRecording);
  const [seconds, reset] = useTimer({ isRunning, duration: MAX_VIDEO_DURATION_MS });
  useOnChange(useAppSelector(selectResetTimer), reset);
  return seconds;
};
