import { Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { Gradient, type GradientProps } from '@/platform/gradient';
import { COLORS } from '@/theme/colors';

const SHADE: GradientProps['colors'] = [COLORS.transparentDark, 'rgba(0, 0, 0, 0.4)'];

type Props = {
  /** Along the top edge instead of the bottom one, and always in the default shade. */
  top?: boolean;
  /** 12 % of the screen when absent or 0. */
  height?: number;
  /** From the upper to the lower edge. */
  colors?: GradientProps['colors'];
  style?: StyleProp<ViewStyle>;
};

/** Darkens an edge of a full-screen picture, so that white controls on it stay readable. */
export function ScreenGradient({ top = false, height, colors = SHADE, style }: Props) {
  const { screenHeight } = useLayout();
  return (
    <Gradient
      colors={top ? SHADE : colors}
      angle={top ? 0 : 180}
      pointerEvents="none"
      style={[
        styles.edge,
        top ? styles.top : styles.bottom,
        { height: height || 0.12 * screenHeight },
        style,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  edge: {
    position: 'absolute',
    left: 0,
    right: 0,
    // Chromium can start a fading view with a copy of what its layer holds already. A shade in that
    // layer would darken the view's box twice, so it gets one of its own.
    ...Platform.select({ web: { willChange: 'transform' } }),
  },
  top: { top: 0 },
  bottom: { bottom: 0 },
});
