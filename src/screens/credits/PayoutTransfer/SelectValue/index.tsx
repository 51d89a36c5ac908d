import { StyleSheet } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useLayout } from '@/hooks/core/layout';
import { useOnChange } from '@/hooks/core/lifecycle';
import { FadeInOut } from '@/ui/FadeInOut/FadeInOut';
import { useAmountContext } from '../AmountProvider';
import { getPlaceOf } from '../amounts';
import { PriceSlider } from '../PriceSlider';
import { KNOB_WIDTH } from '../PriceSlider/measures';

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
