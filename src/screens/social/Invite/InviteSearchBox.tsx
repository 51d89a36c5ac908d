import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { Spinner } from '@/platform/spinner';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { Input } from '@/ui/TextInput/Input';

const Magnifier = () => <Icon name="search" size={20} color={COLORS.grey6} />;
const Wheel = () => <Spinner size="small" color={COLORS.grey6} />;

type Props = { searchValue: string; setSearchValue: (text: string) => void; isLoading: boolean };

export function InviteSearchBox({ searchValue, setSearchValue, isLoading }: Props) {
  return (
    <View style={styles.box}>
      <Input
        value={searchValue}
        onChangeText={setSearchValue}
        placeholder={t('invite.searchPlaceholder')}
        accessibilityLabel={t('invite.searchPlaceholder')}
        LeftIcon={isLoading ? Wheel : Magnifier}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { marginTop: 16, marginHorizontal: 16 } });
