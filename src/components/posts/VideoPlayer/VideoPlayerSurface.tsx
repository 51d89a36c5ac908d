import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PlayIcon } from '@/components/posts/PostTile/PlayIcon';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { AnimatedLoaderRing } from '@/ui/LoaderRing/LoaderRing';
import { SemiBoldText } from '@/ui/Text/Text';
import { JumpAnimation } from './JumpAnimation';
import { VideoView, type VideoViewProps } from './VideoView';

type Props = VideoViewProps & {
  onPress: () => void;
  /** Each new one loads the video from the start. */
  attempt: number;
  /** Given once the video has failed to load. */
  onRetry?: () => void;
  isLoader: boolean;
  jump: string | null;
  manuallyPaused: boolean;
  hidePlay: boolean;
};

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
});
