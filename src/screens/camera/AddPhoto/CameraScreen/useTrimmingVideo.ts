import { MAX_VIDEO_DURATION, MIN_VIDEO_DURATION } from '@/config/capture';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { VideoTools } from '@/platform/videoTools';
import { orderReview } from '@/state/camera/orderReview';
import { trackTrimmLoaded } from './tracking';

const getVideoDuration = async (uri: string) =>
  uri ? (await VideoTools.getVideoMetadata(uri)).duration : 0;

/** Takes a recorded or picked clip to the trimming screen, if its length will do. */
export const useTrimmingVideo = () => {
  const { navigate } = useNavigation();
  const { show } = useNotification();
  const itemId = useAppSelector(orderReview.selectors.selectActiveItem);
  const resetTimer = useAction(orderReview.creators.toggleTimerReset);
  return useEvent(async (uri: string, wasHeld: boolean = false) => {
    const duration = await getVideoDuration(uri);
    const seconds = Math.trunc(duration) || 0;
    if (seconds > MAX_VIDEO_DURATION) {
      show({ title: t('recording.tooLong') });
    } else if (seconds < MIN_VIDEO_DURATION) {
      if (wasHeld) {
        resetTimer();
      }
      show({ title: t('recording.tooShort') });
    } else {
      navigate('Trimming', { itemId, uri, duration });
      trackTrimmLoaded(itemId, duration);
    }
  });
};
