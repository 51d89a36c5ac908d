import { StyleSheet } from 'react-native';
import { PickerRowField } from '@/components/onboarding/PickerRowField';
import { PublicSwitchRow } from '@/components/onboarding/PublicSwitchRow';
import { SheetTitle } from '@/components/onboarding/SheetTitle';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useCosmeticsPreference } from '@/hooks/onboarding/useCosmeticsPreference';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';

const FIELDS = ['hairType', 'skinType', 'skinTone'] as const;

/** The customer's hair and skin, and whether others see them. Each change is saved at once. */
export default function EditCosmeticsPreference() {
  return (
    <BottomSheetModal withCloseButton style={styles.sheet}>
      <SheetTitle style={styles.title}>{t('cosmeticsPreference.title')}</SheetTitle>
      {FIELDS.map(field => (
        <CosmeticsPreferenceRow
          key={field}
          field={field}
          label={t(`cosmeticsPreference.${field}`)}
        />
      ))}
      <CosmeticsPublicSwitch />
    </BottomSheetModal>
  );
}

type RowProps = { label: string; field: (typeof FIELDS)[number] };

function CosmeticsPreferenceRow({ label, field }: RowProps) {
  const { navigate } = useNavigation();
  return (
    <PickerRowField
      label={label}
      value={useAppSelector(auth.selectors.selectCosmeticsPreference)[field]}
      onPress={() =>
        navigate('EditCosmeticsPreferenceSelect', { label, field, goBackOnSave: true })
      }
    />
  );
}

function CosmeticsPublicSwitch() {
  const [preference, update] = useCosmeticsPreference();
  return (
    <PublicSwitchRow
      value={!!preference.isPublic}
      onValueChange={isPublic => update({ isPublic })}
    />
  );
}

const styles = StyleSheet.create({ sheet: { alignItems: 'stretch' }, title: { marginBottom: 32 } });
