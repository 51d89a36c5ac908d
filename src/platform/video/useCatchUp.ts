import type { VideoPlayer } from 'expo-video';
import { useEffect, useRef } from 'react';
import { IS_IOS } from '@/config/build';

/** Milliseconds. Less is not worth the stall of a seek. */
const NOTICEABLE_LAG = 3000;

/**
 * Android's player resumes a live stream where it was paused, and would stay behind for good. It
 * skips what it has missed: `goLive` would leave it at the very edge, with nothing buffered.
 */
export const useCatchUp = (player: VideoPlayer, isLive: boolean, paused: boolean) => {
  const pausedAt = useRef<number>(undefined);
  useEffect(() => {
    const lag = pausedAt.current === undefined ? 0 : Date.now() - pausedAt.current;
    pausedAt.current = paused && isLive && !IS_IOS ? Date.now() : undefined;
    if (isLive && !paused && lag > NOTICEABLE_LAG) {
      player.seekBy(lag / 1000);
    }
  }, [player, isLive, paused]);
};
