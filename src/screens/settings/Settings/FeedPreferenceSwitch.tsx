import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FeedPreference } from '@/api/records/post';
import { useSaveProfile } from '@/hooks/account/updateMe';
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
  const save = useSaveProfile(t('editProfile.updateSuccess'));
  const stored = useAppSelector(auth.selectors.selectFeedPreference);
  // A refetch of the customer that lands during the save still holds the old choice.
  const [saving, setSaving] = useState<FeedPreference>();
  const selected = saving ?? stored;

  const choose = async (feedPreference: FeedPreference) => {
    if (feedPreference !== selected) {
      setSaving(feedPreference);
      await save({ feedPreference });
      setSaving(undefined);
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
