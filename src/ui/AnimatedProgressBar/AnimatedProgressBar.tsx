import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Animated, Easing, timing, useAnimatedValue } from '@/platform/animated';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';

const WIDTH_ANIMATION_DURATION = 500;

type Props = {
  /** In per cent, from 0 to 100. */
  progress?: number;
  color?: string;
  /** What is progressing, for those who don't see the screen. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** A thin bar that glides to each new value. */
export function AnimatedProgressBar({ progress = 0, color = COLORS.primary, label, style }: Props) {
  const styles = useStyles();
  // Scaled rather than resized, so that it glides on the UI thread.
  const scaleX = useAnimatedValue(progress / 100);
  useEffect(() => {
    const config = { duration: WIDTH_ANIMATION_DURATION, easing: Easing.linear };
    timing(scaleX, { ...config, toValue: progress / 100 }).start();
  }, [progress, scaleX]);
  return (
    <View
      accessible
      role="progressbar"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(progress)}
      style={style}
    >
      <View style={styles.track}>
        <Animated.View style={[styles.bar, { backgroundColor: color, transform: [{ scaleX }] }]} />
      </View>
    </View>
  );
}

const useStyles = createStyles({
  track: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: setTheme(COLORS.grey2, COLORS.grey17),
  },
  bar: { height: 2, transformOrigin: 'left' },
});
