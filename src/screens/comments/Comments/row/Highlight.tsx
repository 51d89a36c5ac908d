import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';

/** Covers the comment that a notification points to, and fades away. */
export function Highlight() {
  const opacity = useSharedValue(0.5);
  useMountEffect(() => opacity.set(withTiming(0, { duration: 1500, easing: Easing.poly(4) })));
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const backgroundColor = useTheme(COLORS.black, COLORS.white);
  return (
    <Animated.View testID="CommentHighlight" style={[styles.cover, { backgroundColor }, fading]} />
  );
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
