/*
 * Draws the splash as a background and a logo, both held still until the store says that the boot
 * splash is gone. The layout callback goes up to the parent, which needs it before it hides the
 * boot splash. The logo's end calls onFinish, but while an update is reloading the app the logo
 * loops and no end comes.
 */
import { useEffect } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/hooks/core/store';
import { Animated, timing, useAnimatedValue } from '@/platform/animated';
import { Gradient } from '@/platform/gradient';
import { app } from '@/state/shell/app';
import { gates } from '@/state/shell/gates';
import { COLORS } from '@/theme/colors';
import { AnimatedLogo } from '@/ui/Logo/AnimatedLogo';

type Props = { onLayout: () => void; onFinish: () => void };

/** The app's first seconds: the logo over a wash of pink and violet. */
export function AnimatedSplash({ onLayout, onFinish }: Props) {
  const isPlaying = !useAppSelector(gates.selectors.selectIsBootSplashVisible);
  const isReloading = useAppSelector(app.selectors.selectIsReloadingByCodePush);
  return (
    <View testID="Splash" style={[StyleSheet.absoluteFill, styles.splash]} onLayout={onLayout}>
      <StatusBar barStyle="light-content" />
      <Background isPlaying={isPlaying} />
      <AnimatedLogo isPlaying={isPlaying} isLooping={isReloading} onEnd={onFinish} />
    </View>
  );
}

const PINK_TO_VIOLET = [COLORS.liveGradientEnd, COLORS.liveGradientStart] as const;

/** The wash turns over in its first second, and then holds. */
function Background({ isPlaying }: { isPlaying: boolean }) {
  // Opacity of the upper gradient: at 0 the lower one, at 90 degrees, shows through; at 1 the one
  // at 0 degrees covers it.
  const turn = useAnimatedValue(0);
  useEffect(() => {
    if (isPlaying) {
      // The turn is over 130 + 730 = 860 ms after play starts.
      const turning = timing(turn, { toValue: 1, delay: 130, duration: 730 });
      turning.start();
      return () => turning.stop();
    }
  }, [isPlaying, turn]);
  return (
    <>
      <Gradient style={StyleSheet.absoluteFill} colors={PINK_TO_VIOLET} angle={90} />
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: turn }]}>
        <Gradient style={StyleSheet.absoluteFill} colors={PINK_TO_VIOLET} angle={0} />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  splash: { alignItems: 'center', justifyContent: 'center' },
});
