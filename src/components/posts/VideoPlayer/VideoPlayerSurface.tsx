import { memo, useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PlayIcon } from '@/components/posts/PostTile/PlayIcon';
import { t } from '@/i18n/t';
import { Animated, timing, useAnimatedValue } from '@/platform/animated';
import { JUMP_FORWARD } from '@/state/posts/videoAnimation2';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { AnimatedLoaderRing } from '@/ui/LoaderRing/LoaderRing';
import { SemiBoldText } from '@/ui/Text/Text';
import { VideoView, type VideoViewProps } from './VideoView';

type Props = VideoViewProps & {
  onPress: () => void;
  /** Counts the tries to load the video. A new number starts the player afresh. */
  attempt: number;
  /** Only given after the video has failed to load. */
  onRetry?: () => void;
  isLoader: boolean;
  jump: string | null;
  manuallyPaused: boolean;
  hidePlay: boolean;
};

const JUMP_SIZE = 58;

/** Shown over a video while it jumps: a triangle that runs towards where the viewer goes. */
function JumpAnimation({ direction }: { direction: string }) {
  const run = useAnimatedValue(0);
  useEffect(() => {
    const loop = Animated.loop(timing(run, { toValue: 1, duration: 600 }));
    loop.start();
    return () => loop.stop();
  }, [run]);
  const translateX = run.interpolate({ inputRange: [0, 1], outputRange: [-8, 8] });
  const opacity = run.interpolate({ inputRange: [0, 0.3, 0.7, 1], outputRange: [0, 1, 1, 0] });
  return (
    <View pointerEvents="none" style={styles.center}>
      <View style={[styles.jump, direction !== JUMP_FORWARD && styles.backward]}>
        <Animated.View style={{ opacity, transform: [{ translateX }] }}>
          <Icon name="play" size={JUMP_SIZE / 2} color={COLORS.white} />
        </Animated.View>
      </View>
    </View>
  );
}

const RetryButton = ({ onPress }: { onPress: () => void }) => (
  <View pointerEvents="box-none" style={styles.center}>
    <Pressable role="button" onPress={onPress} style={styles.retry}>
      <SemiBoldText color={COLORS.white}>{t('feed.tryAgain')}</SemiBoldText>
    </Pressable>
  </View>
);

/** The video, its touch area and what lies over it. */
export const VideoPlayerSurface = memo(
  ({ onPress, attempt, onRetry, isLoader, jump, manuallyPaused, hidePlay, ...view }: Props) => (
    <Pressable
      android_disableSound
      accessible={false}
      focusable={false}
      onPress={onPress}
      style={styles.surface}
    >
      <VideoView key={attempt} {...view} />
      {view.paused && manuallyPaused && !jump && !hidePlay && (
        <View pointerEvents="none" style={styles.center}>
          <PlayIcon size={48} style={styles.play} />
        </View>
      )}
      {onRetry && !view.paused && <RetryButton onPress={onRetry} />}
      {isLoader && !jump && <AnimatedLoaderRing isLoading />}
      {jump && <JumpAnimation direction={jump} />}
    </Pressable>
  ),
);

const styles = StyleSheet.create({
  surface: { flex: 1, alignSelf: 'stretch' },
  center: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  play: { opacity: 0.5 },
  retry: {
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderRadius: 24,
    backgroundColor: COLORS.transparentBlackHeavy,
  },
  jump: { width: JUMP_SIZE, height: JUMP_SIZE, alignItems: 'center', justifyContent: 'center' },
  backward: { transform: [{ rotate: '180deg' }] },
});
