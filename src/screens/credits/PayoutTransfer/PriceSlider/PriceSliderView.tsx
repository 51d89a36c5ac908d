import { memo } from 'react';
import { View } from 'react-native';
import { GestureDetector, type LegacyPanGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';
import { KNOB_WIDTH, PROGRESS_HEIGHT } from './measures';
import { SliderKnobDrawing } from './SliderKnobDrawing';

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
