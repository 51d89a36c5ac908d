import { memo } from 'react';
import { View } from 'react-native';
import { GestureDetector, type LegacyPanGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';

/** The knob travels the slider's width less this. */
export const KNOB_WIDTH = 20;
const PROGRESS_HEIGHT = 3;
/** Width of the tint over the hump's outline, were the knob at the slider's full width. */
const ANIMATED_LINE_WIDTH = 90;

/** The size of the knob's drawing, and where in it the line runs, from the top. */
const WIDTH = 1090;
const HEIGHT = 48;
const LINE = 28.5;
const TINT_LEFT = 500;
const HUMP = `M501 ${LINE}C523 ${LINE} 523 6 545 6s22 22.5 44.5 22.5`;

type KnobProps = { translateX: SharedValue<number>; sliderWidth: number };

/** The whole track moves with the knob in its middle: filled at the left, empty at the right. */
function SliderKnobDrawing({ translateX, sliderWidth }: KnobProps) {
  const styles = useStyles();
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

/** What takes the finger: larger than the knob. */
const GRIP = 48;
const TICKS = Array.from({ length: 30 }, (_, place) => place);

function SliderTicks() {
  const styles = useStyles();
  return (
    <View style={styles.ticks}>
      {TICKS.map(place => (
        <View key={place} style={styles.tick} />
      ))}
    </View>
  );
}

type Props = {
  drag: LegacyPanGesture;
  translateX: SharedValue<number>;
  sliderWidth: number;
  minLabel: string;
  maxLabel: string;
};

export const PriceSliderView = memo(function PriceSliderView({
  drag,
  translateX,
  sliderWidth,
  minLabel,
  maxLabel,
}: Props) {
  const styles = useStyles();
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }));
  return (
    <View style={styles.area}>
      <View style={styles.labels}>
        <SemiBoldText style={styles.label}>{minLabel}</SemiBoldText>
        <SemiBoldText style={styles.label}>{maxLabel}</SemiBoldText>
      </View>
      <View style={[styles.track, { width: sliderWidth }]}>
        <SliderTicks />
        <View style={styles.progress}>
          <GestureDetector gesture={drag}>
            <Animated.View testID="priceSliderKnob" style={[styles.grip, moved]}>
              <SliderKnobDrawing translateX={translateX} sliderWidth={sliderWidth} />
            </Animated.View>
          </GestureDetector>
        </View>
      </View>
    </View>
  );
});

const useStyles = createStyles({
  drawing: { top: HEIGHT / 2 - LINE, width: WIDTH, height: HEIGHT, pointerEvents: 'none' },
  tint: { position: 'absolute', left: TINT_LEFT, height: HEIGHT, overflow: 'hidden' },
  area: { overflow: 'hidden' },
  labels: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 10,
    paddingHorizontal: 32,
  },
  label: { fontSize: 10, lineHeight: 12, color: setTheme(COLORS.black, COLORS.primary) },
  track: { alignSelf: 'center', paddingTop: 15, paddingBottom: 24 },
  ticks: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    marginBottom: 6,
    paddingHorizontal: 4,
  },
  tick: { width: 1, height: 8, backgroundColor: setTheme(COLORS.grey3, COLORS.grey21) },
  progress: { height: GRIP, marginVertical: (PROGRESS_HEIGHT - GRIP) / 2 },
  grip: { width: GRIP, height: GRIP, alignItems: 'center', marginLeft: (KNOB_WIDTH - GRIP) / 2 },
});
