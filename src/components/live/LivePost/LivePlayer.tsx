import { type RefObject, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSwiperIdleState, useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { VideoPlayer } from '@/components/posts/VideoPlayer/VideoPlayer';
import { IS_IOS } from '@/config/build';
import { useAppIsActive } from '@/hooks/core/appState';
import { useIsLastScreenInStack } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import type { VideoHandle } from '@/platform/video';
import { live } from '@/state/live/live';
import { COLORS } from '@/theme/colors';
import { AbsoluteLoaderRing } from '@/ui/LoaderRing/LoaderRing';

export type PlayerProps = { liveId: string; playerRef: RefObject<VideoHandle | null> };

const { selectors } = live;

/** The stream's address, once the page has been in front: its neighbours in a deck load none. */
const useLazySwiperLiveUrl = (url: string | undefined) => {
  const { isSelected } = useSwiperItem();
  const [held, setHeld] = useState(isSelected ? url : undefined);
  if (isSelected && held !== url) {
    setHeld(url);
  }
  return held;
};

/** iOS resumes a live stream where it was paused. Elsewhere `VideoSurface` catches up by itself. */
const useAutoGoLive = (playerRef: PlayerProps['playerRef'], isLive: boolean, resume: boolean) => {
  const isDue = useAppIsActive() && IS_IOS && isLive && resume;
  useEffect(() => {
    if (isDue) {
      playerRef.current?.goLive();
    }
  }, [isDue, playerRef]);
};

const LiveStreamLoader = ({ isLoading }: { isLoading: boolean }) => (
  <View style={styles.loader}>
    <AbsoluteLoaderRing isLoading={isLoading} />
  </View>
);

export function LivePlayer({ liveId, playerRef }: PlayerProps) {
  const { isSelected } = useSwiperItem();
  const resume = useSwiperIdleState() && isSelected;
  const isOnTop = useIsLastScreenInStack();
  const isVod = useSelectorFor(selectors.selectIsVod, liveId);
  const isLive = useSelectorFor(selectors.selectIsPendingOrTransmission, liveId);
  const isWaiting = useSelectorFor(selectors.selectStreamStatus, liveId);
  const isNotActive = useSelectorFor(selectors.selectStreamNotActive, liveId);
  const hasEnded = useSelectorFor(selectors.selectStreamEnded, liveId);
  const isLoading = useSelectorFor(selectors.selectItemLoading, liveId) === true;
  const poster = useSelectorFor(selectors.selectPoster, liveId);
  const url = useLazySwiperLiveUrl(useSelectorFor(selectors.selectHls, liveId));
  useAutoGoLive(playerRef, isLive, resume);

  if (isNotActive || hasEnded) {
    return null;
  }
  // Neither a recording nor on air: the show's record is still to come.
  if (isLive ? isWaiting : !isVod) {
    return <LiveStreamLoader isLoading={isSelected && (isLive || isLoading)} />;
  }
  return (
    <VideoPlayer
      url={url}
      poster={poster}
      playerRef={playerRef}
      // A sheet over the show takes the focus, but the show stays on top of its stack and plays on.
      disableFocusedPause={isOnTop}
      disableManualPause={isLive}
      resume={resume}
      progressKey={liveId}
      type={isVod ? 'vod' : 'live'}
    />
  );
}

const styles = StyleSheet.create({ loader: { flex: 1, backgroundColor: COLORS.background } });
