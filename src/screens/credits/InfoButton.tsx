import { StyleSheet } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

const InfoIcon = () => <Icon name="infoBold" size={9} color={COLORS.grey5} style={styles.ring} />;

/** The circled "i" beside a figure. */
export function InfoButton({ subject, onPress }: { subject: string; onPress: () => void }) {
  return (
    <IconButton
      Icon={InfoIcon}
      accessibilityLabel={t('myCredits.about', { subject })}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  ring: { width: 16, height: 16, borderWidth: 1, borderRadius: 8, borderColor: COLORS.grey5 },
});
