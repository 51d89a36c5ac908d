import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { screenWidth } from '@/config/screen';
import { PROGRESS_INTERVAL } from '@/config/video';
import { useSelectorFor } from '@/hooks/core/store';
import { Gradient } from '@/platform/gradient';
import { video } from '@/state/feed/video';
import { COLORS } from '@/theme/colors';

const HEIGHT = 4;
const MIN_WIDTH = Math.trunc(0.15 * screenWidth);
const FILL = [COLORS.buttonGradientStart, COLORS.buttonGradientEnd] as const;

/** Each glide lasts until the player's next report, so that the bar moves steadily. */
const GLIDE = { duration: PROGRESS_INTERVAL, easing: Easing.linear };

/** How far a recording has played, along the bottom edge. */
export function ProgressBar({ progressKey }: { progressKey: string }) {
  const percent = useSelectorFor(video.selectors.selectPercentageProgress, progressKey);
  const target = MIN_WIDTH + ((screenWidth - MIN_WIDTH) * percent) / 100;
  const width = useSharedValue(target);
  useEffect(() => width.set(withTiming(target, GLIDE)), [target]);
  const filled = useAnimatedStyle(() => ({ width: width.get() }));
  return (
    <View testID="recordingProgress" pointerEvents="none" style={styles.track}>
      <Animated.View style={[styles.clip, filled]}>
        <Gradient colors={FILL} angle={-45} style={styles.fill} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { position: 'absolute', right: 0, bottom: 0, left: 0, backgroundColor: COLORS.grey40 },
  clip: { height: HEIGHT, overflow: 'hidden' },
  fill: { width: screenWidth, height: HEIGHT },
});
