/*
 * Lists one row per cosmetics field and a switch for visibility in a single sheet. The sheet
 * itself keeps no values and has no Save button. The switch reads and updates the shared
 * preference through useCosmeticsPreference.
 */
import { StyleSheet } from 'react-native';
import { CosmeticsPreferenceRow } from '@/components/onboarding/CosmeticsPreferenceRow';
import { PublicSwitchRow } from '@/components/onboarding/PublicSwitchRow';
import { SheetTitle } from '@/components/onboarding/SheetTitle';
import { useCosmeticsPreference } from '@/hooks/onboarding/cosmetics';
import { t } from '@/i18n/t';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';

/**
 * The order here is the order of the rows, and the literal types keep the names exact.
 */
const FIELDS = ['hairType', 'skinType', 'skinTone'] as const;

/** The customer's hair and skin, and whether others see them. Each change is saved at once. */
export default function EditCosmeticsPreference() {
  return (
    <BottomSheetModal withCloseButton style={styles.sheet}>
      <SheetTitle style={styles.title}>{t('cosmeticsPreference.title')}</SheetTitle>
      {FIELDS.map(field => (
        <CosmeticsPreferenceRow key={field} field={field} />
      ))}
      <CosmeticsPublicSwitch />
    </BottomSheetModal>
  );
}

function CosmeticsPublicSwitch() {
  // An isPublic that isn't set yet shows as off. The update names the changed part alone.
  const [preference, update] = useCosmeticsPreference();
  return (
    <PublicSwitchRow
      value={!!preference.isPublic}
      onValueChange={isPublic => update({ isPublic })}
    />
  );
}

const styles = StyleSheet.create({ sheet: { alignItems: 'stretch' }, title: { marginBottom: 32 } });
