import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { clamp, type SharedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLayout } from '@/hooks/core/layout';
import { useOnChange } from '@/hooks/core/lifecycle';
import { t } from '@/i18n/t';
import { FadeInOut } from '@/ui/FadeInOut/FadeInOut';
import { formatAmount } from '@/utils/money';
import { useAmountContext } from './AmountProvider';
import { getAmountAt, getPlaceOf } from './amounts';
import { KNOB_WIDTH, PriceSliderView } from './PriceSliderView';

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
function PriceSlider({ translateX, sliderWidth, maxValue, value, onChange, onStep }: Props) {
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
      accessibilityRole="adjustable"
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

/** Ties the knob to the amount: a drag sets the amount, and a typed amount moves the knob. */
export function SelectValue() {
  const { amount, setAmount, balance, isTyping } = useAmountContext();
  const sliderWidth = useLayout().screenWidth - 80;
  const translateX = useSharedValue(0);
  const moveKnob = (to: number) =>
    translateX.set(getPlaceOf(to, sliderWidth - KNOB_WIDTH, balance));
  useOnChange(isTyping, wasTyping => {
    if (wasTyping) {
      moveKnob(amount);
    }
  });
  const step = (dollars: number) => {
    const next = Math.min(balance, Math.max(0, Math.round(amount) + dollars));
    setAmount(next);
    moveKnob(next);
  };
  return (
    <FadeInOut isVisible={!isTyping} duration={500} style={[styles.row, isTyping && styles.hidden]}>
      <PriceSlider
        translateX={translateX}
        sliderWidth={sliderWidth}
        maxValue={balance}
        value={amount}
        onChange={setAmount}
        onStep={step}
      />
    </FadeInOut>
  );
}

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', marginTop: 24 },
  hidden: { pointerEvents: 'none' },
});
