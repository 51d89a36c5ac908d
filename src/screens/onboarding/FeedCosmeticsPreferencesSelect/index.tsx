/*
 * Shows a single cosmetics question in a sheet and hands the tapped option to the shared question
 * hook, which supplies the texts as well.
 */
import { StyleSheet } from 'react-native';
import { SheetTitle } from '@/components/onboarding/SheetTitle';
import { useCosmeticsQuestion } from '@/hooks/onboarding/cosmetics';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Choice } from '@/ui/Choice/Choice';

/** Asks one thing about hair or skin, in the middle of the Feed. */
export default function FeedCosmeticsPreferencesSelect() {
  // The current answer isn't read here: the choice gets null as its value, so it opens with
  // nothing marked.
  const { label, options, pick } = useCosmeticsQuestion('FeedCosmeticsPreferencesSelect');
  return (
    <BottomSheetModal withCloseButton>
      <SheetTitle>{label}</SheetTitle>
      <Choice
        small
        value={null}
        options={options.map(option => ({ value: option, label: option }))}
        onChange={pick}
        style={styles.options}
      />
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({ options: { alignSelf: 'stretch' } });
