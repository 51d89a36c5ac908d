import { StyleSheet } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconSection } from '@/ui/IconSection/IconSection';

const Bell = () => <Icon name="bell" size={170} color={useTheme(COLORS.grey2, COLORS.grey22)} />;

export function ActivityListEmpty() {
  return (
    <IconSection
      Icon={Bell}
      title={t('notificationCenter.emptyTitle')}
      info={t('notificationCenter.emptyInfo')}
      style={styles.empty}
    />
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center', paddingHorizontal: 16 },
});
