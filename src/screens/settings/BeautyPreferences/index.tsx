import { StyleSheet } from 'react-native';
import { PickerRowField } from '@/components/onboarding/PickerRowField';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { BackButton } from '@/ui/BackButton/BackButton';
import { KeyboardScrollView } from '@/ui/KeyboardScrollView/KeyboardScrollView';
import { MenuRow, RowChevron } from '@/ui/MenuRow/MenuRow';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

/** Shows the customer's hair and skin. Each row is changed in a sheet of its own. */
export default function BeautyPreferences() {
  return (
    <ScreenHeader title={t('cosmeticsPreference.title')} headerLeft={BackButton}>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <CosmeticsPreferenceRow field="hairType" />
        <CosmeticsPreferenceRow field="skinType" />
        <CosmeticsPreferenceRow field="skinTone" />
        <SkinConcernsRow />
      </KeyboardScrollView>
    </ScreenHeader>
  );
}

function CosmeticsPreferenceRow({ field }: { field: 'hairType' | 'skinType' | 'skinTone' }) {
  const { navigate } = useNavigation();
  const label = t(`cosmeticsPreference.${field}`);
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

function SkinConcernsRow() {
  const { navigate } = useNavigation();
  return (
    <MenuRow
      text={t('editProfile.skinConcerns')}
      RightComponent={RowChevron}
      onPress={() => navigate('EditSkinConcerns')}
    />
  );
}

const styles = StyleSheet.create({ page: { padding: 20 } });
