import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { DarkField } from '@/ui/Field/Field';
import { SelectedSizesBox } from './sizes/SelectedSizesBox';

/** One fact of the customer's hair and skin. A tap opens the sheet that changes it. */
export function CosmeticsPreferenceRow({ field }: { field: 'hairType' | 'skinType' | 'skinTone' }) {
  const { navigate } = useNavigation();
  const label = t(`cosmeticsPreference.${field}`);
  return (
    <DarkField label={label}>
      <SelectedSizesBox
        selected={useAppSelector(auth.selectors.selectCosmeticsPreference)[field] ?? ''}
        onPress={() =>
          navigate('EditCosmeticsPreferenceSelect', { label, field, goBackOnSave: true })
        }
      />
    </DarkField>
  );
}
