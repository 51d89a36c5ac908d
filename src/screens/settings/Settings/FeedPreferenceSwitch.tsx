import { StyleSheet, View } from 'react-native';
import type { FeedPreference } from '@/api/records/posts';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { OptionChooser } from '@/ui/OptionChooser/OptionChooser';
import type { Option } from '@/ui/OptionChooser/OptionTile';
import { SemiBoldText } from '@/ui/Text/Text';

const options: readonly Option<FeedPreference>[] = [
  { label: t('settings.forWomen'), icon: 'sexWomen', value: 'for-women' },
  { label: t('settings.forMen'), icon: 'sexMen', value: 'for-men' },
];

export function FeedPreferenceSwitch() {
  const save = useUpdateMe(t('editProfile.updateSuccess'));
  const selected = useAppSelector(auth.selectors.selectFeedPreference);
  const choose = (feedPreference: FeedPreference) => {
    if (feedPreference !== selected) {
      save({ feedPreference });
    }
  };

  return (
    <View style={styles.block}>
      <SemiBoldText fontSize={12} style={styles.heading}>
        {t('settings.showMeClothesFor')}
      </SemiBoldText>
      <OptionChooser
        accessibilityLabel={t('settings.showMeClothesFor')}
        options={options}
        selected={selected}
        onChangeOption={choose}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginBottom: 24 },
  heading: { marginBottom: 16, textAlign: 'center', textTransform: 'uppercase' },
});
