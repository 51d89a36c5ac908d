/*
 * Draws the two rows of the summary panel, one for the month's earnings and one for the total.
 * Both read their amount for the post in the route, put the currency sign before it and let Figure
 * show the text or a placeholder.
 */
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { postStats } from '@/state/credits/postStats';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { BoldText } from '@/ui/Text/Text';
import { currency } from '@/utils/money';
import { Figure } from './Figure';
import { useMoney } from './useStat';

export function MonthEarningRow() {
  const styles = useStyles();
  // The sign is joined on below and not by useMoney, so it remains when the amount is empty.
  const amount = useMoney(postStats.selectors.selectCurrentMonthEarning, '');
  return (
    <View accessible style={styles.row}>
      <View style={styles.square}>
        <Icon name="layers" size={28} color={COLORS.primary} />
      </View>
      <BoldText fontSize={12} style={styles.label}>
        {t('postStats.monthEarning')}
      </BoldText>
      <Figure size={16}>{currency + amount}</Figure>
    </View>
  );
}

export function TotalEarningRow() {
  const styles = useStyles();
  const amount = useMoney(postStats.selectors.selectTotalEarning, '');
  // The icon and its tile change colour together: primary on low-opacity primary, or white on
  // primary.
  return (
    <View accessible style={styles.row}>
      <View style={[styles.square, styles.tile]}>
        <Icon name="wallet" size={28} color={useTheme(COLORS.primary, COLORS.white)} />
      </View>
      <BoldText style={styles.label}>{t('postStats.totalEarning')}</BoldText>
      <Figure size={22}>{currency + amount}</Figure>
    </View>
  );
}

/**
 * With flex 1 the rows divide the panel's height evenly, and the label pushes the figure to the
 * far side.
 */
const useStyles = createStyles({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  square: { alignItems: 'center', justifyContent: 'center', width: 38, height: 38 },
  tile: { borderRadius: 10, backgroundColor: setTheme(COLORS.lowOpacityPrimary, COLORS.primary) },
  label: { flex: 1 },
});
