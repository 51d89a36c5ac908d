import { View } from 'react-native';
import type { Gender } from '@/api/records/social';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { OptionChooser } from '@/ui/OptionChooser/OptionChooser';
import type { Option } from '@/ui/OptionChooser/OptionTile';
import { SemiBoldText } from '@/ui/Text/Text';

const options: readonly Option<Gender>[] = [
  { icon: 'sexWomen', value: 'female', label: t('editProfile.woman') },
  { icon: 'sexMen', value: 'male', label: t('editProfile.man') },
];

export function GenderChooser() {
  const styles = useStyles();
  const { navigate } = useNavigation();
  return (
    <View style={styles.block}>
      <SemiBoldText style={styles.label}>{t('editProfile.genderTitle')}</SemiBoldText>
      <OptionChooser
        accessibilityLabel={t('editProfile.genderTitle')}
        options={options}
        selected={useAppSelector(auth.selectors.selectGender)}
        onChangeOption={gender => navigate('GenderChangeModal', { gender })}
        style={styles.tiles}
      />
    </View>
  );
}

const useStyles = createStyles({
  block: { marginBottom: 16 },
  label: {
    marginBottom: 8,
    fontSize: 10,
    lineHeight: 12,
    textTransform: 'uppercase',
    color: setTheme(COLORS.grey5, COLORS.grey18),
  },
  tiles: { marginHorizontal: -8, paddingHorizontal: 0 },
});
