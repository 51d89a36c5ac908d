import { useMemo } from 'react';
import { View } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { clamp, type SharedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '@/i18n/t';
import { formatAmount } from '@/utils/money';
import { getAmountAt } from '../amounts';
import { KNOB_WIDTH } from './measures';
import { PriceSliderView } from './PriceSliderView';

const STEPS = [{ name: 'increment' }, { name: 'decrement' }];

type Props = {
  translateX: SharedValue<number>;
  sliderWidth: number;
  maxValue: number;
  value: number;
  /** Must keep its identity: a new one sets the gesture up anew. */
  onChange: (value: number) => void;
  /** A screen reader asks for a dollar more or less. */
  onStep: (dollars: number) => void;
};

/** The knob follows the finger on the UI thread. Only the amount crosses over. */
export function PriceSlider({ translateX, sliderWidth, maxValue, value, onChange, onStep }: Props) {
  const offsetX = useSharedValue(0);
  const drag = useMemo(() => {
    const sliderRange = sliderWidth - KNOB_WIDTH;
    const moveBy = (distance: number) => {
      'worklet';
      const place = clamp(offsetX.get() + distance, 0, sliderRange);
      translateX.set(place);
      scheduleOnRN(onChange, getAmountAt(place, sliderRange, maxValue));
    };
    return Gesture.Pan()
      .withTestId('priceSlider')
      .enabled(maxValue > 0)
      .minDistance(0)
      .onBegin(() => {
        'worklet';
        offsetX.set(translateX.get());
        moveBy(0);
      })
      .onUpdate(({ translationX }) => {
        'worklet';
        moveBy(translationX);
      });
  }, [translateX, offsetX, sliderWidth, maxValue, onChange]);

  return (
    <View
      accessible
      role="slider"
      accessibilityLabel={t('payout.slider')}
      aria-valuemin={0}
      aria-valuemax={Math.ceil(maxValue)}
      aria-valuenow={Math.ceil(value)}
      aria-valuetext={formatAmount(value)}
      accessibilityActions={STEPS}
      onAccessibilityAction={({ nativeEvent }) =>
        onStep(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
    >
      <PriceSliderView
        drag={drag}
        translateX={translateX}
        sliderWidth={sliderWidth}
        minLabel="$0"
        maxLabel={formatAmount(maxValue)}
      />
    </View>
  );
}
