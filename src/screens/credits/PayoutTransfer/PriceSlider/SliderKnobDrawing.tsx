import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { ANIMATED_LINE_WIDTH } from './measures';

const WIDTH = 1090;
const HEIGHT = 48;
/** Where the line runs, from the top. */
const LINE = 28.5;
const TINT_LEFT = 500;
const HUMP = `M501 ${LINE}C523 ${LINE} 523 6 545 6s22 22.5 44.5 22.5`;

type Props = { translateX: SharedValue<number>; sliderWidth: number };

/** The whole track moves with the knob in its middle: filled at the left, empty at the right. */
export function SliderKnobDrawing({ translateX, sliderWidth }: Props) {
  const background = useTheme(COLORS.white, COLORS.background);
  const line = useTheme(COLORS.grey3, COLORS.grey21);
  const tint = useAnimatedStyle(() => ({
    width: (translateX.get() / sliderWidth) * ANIMATED_LINE_WIDTH || 0,
  }));
  return (
    <View style={styles.drawing}>
      <Svg width={WIDTH} height={HEIGHT}>
        <Path d={HUMP} fill={background} stroke={line} />
        <Path d={`M589.5 ${LINE}H${WIDTH}`} stroke={line} />
        <Path d={`M1 ${LINE}H501.5`} stroke={COLORS.primary} strokeWidth={3} />
        <Circle cx={WIDTH / 2} cy={LINE} r={16} fill={COLORS.primary} fillOpacity={0.15} />
        <Circle cx={WIDTH / 2} cy={LINE} r={10} fill={COLORS.primary} />
      </Svg>
      <Animated.View style={[styles.tint, tint]}>
        <Svg
          width={ANIMATED_LINE_WIDTH}
          height={HEIGHT}
          viewBox={`${TINT_LEFT} 0 ${ANIMATED_LINE_WIDTH} ${HEIGHT}`}
        >
          <Path d={HUMP} fill="none" stroke={COLORS.primary} strokeWidth={3} />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  drawing: { top: HEIGHT / 2 - LINE, width: WIDTH, height: HEIGHT, pointerEvents: 'none' },
  tint: { position: 'absolute', left: TINT_LEFT, height: HEIGHT, overflow: 'hidden' },
});
