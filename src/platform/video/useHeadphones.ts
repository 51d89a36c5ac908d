import { useEventListener } from 'expo';
import type { VideoPlayer } from 'expo-video';
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { IS_IOS } from '@/config/build';

/** Milliseconds in which a stop shows its cause: a stall, the video's end, the app's leaving. */
const SETTLE_TIME = 250;

/** It stands still although it could play. */
const getIsHeld = ({ playing, status, duration, currentTime }: VideoPlayer) => {
  const isAtEnd = duration > 0 && duration - currentTime < 0.1;
  return !playing && status === 'readyToPlay' && !isAtEnd && AppState.currentState !== 'background';
};

/**
 * expo-video has no event for headphones. But iOS pauses a player when they are unplugged (as for a
 * phone call), so a stop without any other cause is taken for that. Android's player plays on.
 */
export const useHeadphones = (player: VideoPlayer, paused: boolean, onUnplugged?: () => void) => {
  const [hasStopped, setStopped] = useState(false);
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    setStopped(IS_IOS && !isPlaying && !paused);
  });

  useEffect(() => {
    if (!hasStopped) {
      return;
    }
    const timer = setTimeout(() => {
      setStopped(false);
      if (paused || !getIsHeld(player)) {
        return;
      }
      if (onUnplugged) {
        onUnplugged();
      } else {
        // Nobody would start it again.
        player.play();
      }
    }, SETTLE_TIME);
    return () => clearTimeout(timer);
  }, [hasStopped, paused, player, onUnplugged]);
};
