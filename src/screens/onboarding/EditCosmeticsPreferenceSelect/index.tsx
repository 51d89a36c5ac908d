/*
 * Shows the options of one question as chips and passes a tap on to the shared question hook. The
 * hook is given this screen's route name and returns the label, the options, the current answer
 * and the function that takes a new one.
 */
import { StyleSheet, View } from 'react-native';
import { OptionChip } from '@/components/onboarding/OptionChip';
import { SheetTitle } from '@/components/onboarding/SheetTitle';
import { useCosmeticsQuestion } from '@/hooks/onboarding/cosmetics';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';

/** Changes one thing about hair or skin. */
export default function EditCosmeticsPreferenceSelect() {
  // An option's text serves as key, label and value at once, so options must be unique within a
  // question.
  const { label, options, chosen, pick } = useCosmeticsQuestion('EditCosmeticsPreferenceSelect');
  return (
    <BottomSheetModal withCloseButton style={styles.sheet}>
      <SheetTitle>{label}</SheetTitle>
      <View style={styles.options}>
        {options.map(option => (
          <OptionChip
            key={option}
            label={option}
            fontSize={10}
            active={option === chosen}
            onPress={() => pick(option)}
          />
        ))}
      </View>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'stretch', paddingHorizontal: 16 },
  options: { flexDirection: 'row', flexWrap: 'wrap' },
});
