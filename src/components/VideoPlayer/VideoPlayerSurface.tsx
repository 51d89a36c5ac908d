/*
 * Stacks the video, a play icon, a loader ring and a jump animation inside one pressable area. It
 * keeps no state: the props decide which layer shows, and those it does not use itself go on to
 * the video view.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PlayIcon } from '@/components/PostTile/PlayIcon';
import { JumpAnimation } from './JumpAnimation';
import { AnimatedLoaderRing } from './LoaderRing';
import { VideoView, type VideoViewProps } from './VideoView';

type Props = VideoViewProps & {
  onPress: () => void;
  /** Each new one loads the video from the start. */
  attempt: number;
  /**
   * Shows the play icon even when the video is not paused by hand.
   */
  hasFailed: boolean;
  isLoader: boolean;
  /**
   * The direction of a running jump. While it is set, both the play icon and the ring give way to
   * its animation.
   */
  jump: string | null;
  /**
   * Counts only together with `paused`, so a pause from another cause shows no play icon.
   */
  manuallyPaused: boolean;
  hidePlay: boolean;
};

/** The video, its touch area and what lies over it. */
export const VideoPlayerSurface = memo(
  ({ onPress, attempt, hasFailed, isLoader, jump, manuallyPaused, hidePlay, ...view }: Props) => (
    <Pressable
      android_disableSound
      accessible={false}
      focusable={false}
      onPress={onPress}
      style={styles.surface}
    >
      <VideoView key={attempt} {...view} />
      {(hasFailed || (view.paused && manuallyPaused)) && !jump && !hidePlay && (
        <View pointerEvents="none" style={styles.center}>
          <PlayIcon size={48} style={styles.play} />
        </View>
      )}
      {isLoader && !jump && <AnimatedLoaderRing isLoading />}
      {jump && <JumpAnimation direction={jump} />}
    </Pressable>
  ),
);

/**
 * The centring layer covers the whole surface, but takes no touches: a tap on the icon still
 * reaches the pressable.
 */
const styles = StyleSheet.create({
  surface: { flex: 1, alignSelf: 'stretch' },
  center: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  play: { opacity: 0.5 },
});
