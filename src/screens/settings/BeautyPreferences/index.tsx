import { StyleSheet } from 'react-native';
import { CosmeticsPreferenceRow } from '@/components/onboarding/CosmeticsPreferenceRow';
import { useNavigation } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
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
