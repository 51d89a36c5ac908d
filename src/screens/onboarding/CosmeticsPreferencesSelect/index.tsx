/*
 * Shows one question with its options in a bottom sheet and saves the tapped option. The route's
 * params say which field is asked about, what the heading reads and whether a choice closes the
 * sheet. The answer is merged into the preference from the store before it is sent.
 */
import { StyleSheet } from 'react-native';
import { VALUES } from '@/config/cosmetics';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { updateCosmeticsPreference } from '@/state/account/updateCosmeticsPreference';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Choice } from '@/ui/Choice/Choice';
import { SemiBoldText } from '@/ui/Text/Text';

/** Asks one thing about hair or skin, in the middle of the Feed. */
export default function CosmeticsPreferencesSelect() {
  const field = useNavigationParam('FeedCosmeticsPreferencesSelect', 'field', '');
  const label = useNavigationParam('FeedCosmeticsPreferencesSelect', 'label');
  const isClosedByChoice = useNavigationParam('FeedCosmeticsPreferencesSelect', 'goBackOnSave');
  const { goBack } = useNavigation();
  const preference = useAppSelector(auth.selectors.selectCosmeticsPreference);
  const update = useAction(updateCosmeticsPreference.creators.fetch);
  // A field that VALUES doesn't itself hold gives an empty list. Without the hasOwn check, a name
  // such as 'toString' would find an inherited function, and options.map would throw.
  const options = Object.hasOwn(VALUES, field) ? (VALUES[field] ?? []) : [];
  return (
    <BottomSheetModal withCloseButton>
      <SemiBoldText role="heading" fontSize={16} style={styles.title}>
        {label}
      </SemiBoldText>
      <Choice
        small
        value={null}
        options={options.map(option => ({ value: option, label: option }))}
        onChange={option => {
          // The spread comes first so that the new answer wins over an older one for the same
          // field, and the other answers go along. The sheet doesn't wait for the update to finish
          // before it goes back.
          update({ data: { ...preference, [field]: option } });
          if (isClosedByChoice) {
            goBack();
          }
        }}
      />
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 24, textAlign: 'center' } });
