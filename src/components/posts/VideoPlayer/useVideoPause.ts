import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { Config } from '@/config/build';
import { useAppState } from '@/hooks/core/appState';
import { useIsFocused } from '@/hooks/core/navigation';
import { useAction } from '@/hooks/core/store';
import { videoAnimation2 } from '@/state/posts/videoAnimation2';

const isAutoplayOff = Config.DEV_DISABLE_VIDEO_AUTOPLAY === 'true';

/** Decides whether a video plays: the caller, the screen's focus, the app and the viewer's taps. */
export const useVideoPause = (
  resume: boolean,
  trackPause?: (isPausing: boolean) => void,
  disableManualPause = false,
  disableFocusedPause = false,
  progressKey?: string,
) => {
  const isFocused = useIsFocused();
  // expo-video pauses in the background by itself, but nothing would start it again.
  const isInBackground = useAppState() === 'background';
  const [isManuallyPaused, setManuallyPaused] = useState(isAutoplayOff);
  const setJumped = useAction(videoAnimation2.creators.setJumped);

  useEffect(() => {
    if (isAutoplayOff) {
      setManuallyPaused(true);
    } else if (isFocused && resume) {
      setManuallyPaused(false);
    }
  }, [isFocused, resume]);

  const onPress = useCallback(() => {
    Keyboard.dismiss();
    trackPause?.(!isManuallyPaused);
    if (!disableManualPause) {
      setManuallyPaused(!isManuallyPaused);
    }
    if (progressKey) {
      setJumped({ id: progressKey, action: null });
    }
  }, [trackPause, isManuallyPaused, disableManualPause, progressKey, setJumped]);
  const pause = useCallback(() => setManuallyPaused(true), []);

  const paused =
    (!isFocused && !disableFocusedPause) || !resume || isManuallyPaused || isInBackground;
  return [paused, onPress, isManuallyPaused, pause] as const;
};
