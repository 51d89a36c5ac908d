/*
 * Draws the three groups of figures on the sheet: a row of counters, a boxed engagement count, and
 * a list of earnings and watch counts. Each group reads its numbers for the post in the route
 * through useCount and useMoney, which give text, and passes them to Figure, which shows a
 * placeholder instead while loading.
 */
import { View } from 'react-native';
import { isScreenSmall } from '@/config/screen';
import { t } from '@/i18n/t';
import { postStats } from '@/state/credits/postStats';
import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { createStyles, setTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { Info, RegularText, SemiBoldText } from '@/ui/Text/Text';
import { currency } from '@/utils/money';
import { Figure } from './Figure';
import { useCount, useMoney } from './useStat';

const { selectors } = postStats;

type ColumnProps = { icon: IconName; label: string; value: string; isFirst?: boolean };

/**
 * The line belongs to the left side of a column, so isFirst keeps it off the outer edge. A screen
 * reader gets the whole column as one element.
 */
function StatColumn({ icon, label, value, isFirst }: ColumnProps) {
  const styles = useStyles();
  return (
    <View accessible style={[styles.column, !isFirst && styles.lineAtLeft]}>
      <Icon name={icon} size={30} color={COLORS.primary} />
      <Info>{label}:</Info>
      <Figure size={isScreenSmall ? 20 : 25} color={COLORS.primary}>
        {value}
      </Figure>
    </View>
  );
}

export function PostStatsCounters() {
  const views = useCount(selectors.selecNonUniqueViewsTotal);
  const adds = useCount(selectors.selectProductAddedToCart);
  // Without a symbol of its own the call leaves the sign to the formatter, and an unknown total
  // stays empty.
  const sales = useMoney(selectors.selectTotalSales);
  return (
    <View style={useStyles().counters}>
      <StatColumn icon="eye" label={t('postStats.views')} value={views} isFirst />
      <StatColumn icon="shoppingBag" label={t('postStats.cart')} value={adds} />
      <StatColumn icon="dollar" label={t('postStats.sales')} value={sales} />
    </View>
  );
}

export function EngagementStatsBox() {
  const styles = useStyles();
  return (
    <View accessible style={[styles.row, styles.box]}>
      <SemiBoldText style={styles.label}>{t('postStats.engagementStats')}</SemiBoldText>
      <Figure size={18} color={COLORS.primary}>
        {useCount(selectors.selectFirst30DayEngangment)}
      </Figure>
    </View>
  );
}

export function PostEarningsRows() {
  const styles = useStyles();
  // Hooks are called inside this literal, so its entries must stay unconditional. The money rows
  // add the sign outside useMoney, which leaves a lone sign while the amount is unknown.
  const rows = [
    ['engagementEarnings', currency + useMoney(selectors.selectTotalEngagment, '')],
    ['salesEarnings', currency + useMoney(selectors.selectTotalSales, '')],
    ['threeSecViewCount', useCount(selectors.selectViewsAbove3Seconds)],
    ['fiftyPercentWatchRatio', useCount(selectors.selectViewsAbove50Percent)],
  ] as const;
  // Each name serves as the React key and as the end of a translation key, so it must match a text
  // under postStats.
  return (
    <View>
      {rows.map(([name, value], index) => (
        <View key={name} accessible style={[styles.row, index > 0 && styles.lineAbove]}>
          <RegularText style={styles.label}>{t(`postStats.${name}`)}</RegularText>
          <Figure size={14}>{value}</Figure>
        </View>
      ))}
    </View>
  );
}

const borderColor = setTheme(COLORS.grey3, COLORS.grey23);

/**
 * The margin of -20 undoes the sheet's side padding, so the counters run from edge to edge.
 */
const useStyles = createStyles({
  counters: { flexDirection: 'row', marginHorizontal: -20 },
  column: { flex: 1, alignItems: 'center', gap: 2 },
  lineAtLeft: { borderLeftWidth: 1, borderColor },
  lineAbove: { borderTopWidth: 1, borderColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 44 },
  box: { height: 56, paddingHorizontal: 16, borderWidth: 1, borderRadius: 12, borderColor },
  label: { flex: 1 },
});
