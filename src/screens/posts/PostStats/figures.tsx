/*
 * Draws the figures of the statistics sheet and of the summary panel. The exported parts take no
 * props: through useCount and useMoney they read the post named in the route from the store, and
 * they hand the resulting text to Figure. Figure asks LoaderContext whether to draw that text or a
 * placeholder, so loading is decided by whatever surrounds the parts.
 */
import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import type { ScaledAmount } from '@/api/records/common';
import { isScreenSmall } from '@/config/screen';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { postStats } from '@/state/credits/postStats';
import type { AppState } from '@/state/kit';
import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { LoaderContext } from '@/ui/ShimmerLoader/loaderContext';
import { BoldText, Info, RegularText, SemiBoldText } from '@/ui/Text/Text';
import { currency, formatAmountScale } from '@/utils/money';
import { getRoundNumber } from '@/utils/roundNumber';

const { selectors } = postStats;

type Select<Value> = (state: AppState, postId: string) => Value | undefined;

/**
 * Takes the post from the parameters of the PostStats route, so a part can be placed anywhere on
 * that screen without being given an id.
 */
function useStat<Value>(select: Select<Value>) {
  const postId = useNavigationParam('PostStats', 'postId', '');
  return useSelectorFor(select, postId);
}

/** A count of the screen's post as a text, which is empty while the count is not known. */
const useCount = (select: Select<number>) => getRoundNumber(useStat(select));

/** An amount of the screen's post as a text, which is empty while the amount is not known. */
const useMoney = (select: Select<ScaledAmount>, symbol?: string) => {
  // The amount and its scale belong together, and both are undefined while the store has no value.
  const money = useStat(select);
  return formatAmountScale(money?.amount, money?.scale, symbol);
};

type FigureProps = { size: number; color?: string; children: ReactNode };

/** A number on one line, or a block of its height while the statistics load. */
function Figure({ size, color, children }: FigureProps) {
  const { isLoading } = useContext(LoaderContext);
  // The placeholder and the text share this height, so the rows do not shift when loading ends. A
  // size of 14 gives 17.5, rounded to 18; a size of 25 gives 31.25, rounded to 31.
  const height = Math.round(1.25 * size);
  return isLoading ? (
    <LoaderPlaceholder width={60} height={height} borderRadius={6} marginBottom={0} />
  ) : (
    <BoldText
      fontSize={size}
      color={color}
      numberOfLines={1}
      style={{ height, lineHeight: height }}
    >
      {children}
    </BoldText>
  );
}

type ColumnProps = { icon: IconName; label: string; value: string; isFirst?: boolean };

/**
 * accessible joins the icon, the label and the figure into one element for a screen reader. The
 * dividing line sits on the left of a column, so the first one goes without.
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
  // The sign is left to the formatter here, so an unknown total leaves the column empty instead of
  // showing a lone sign.
  const sales = useMoney(selectors.selectTotalSales);
  return (
    <View style={useStyles().counters}>
      <StatColumn icon="eye" label={t('postStats.views')} value={views} isFirst />
      <StatColumn icon="shoppingBag" label={t('postStats.cart')} value={adds} />
      <StatColumn icon="dollar" label={t('postStats.sales')} value={sales} />
    </View>
  );
}

/**
 * The count is read while the children are built, before Figure chooses what to draw, so the hook
 * runs on each render, loading or not.
 */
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
  // The hooks run in the order of this array, so an entry must not be made conditional. The money
  // rows put the sign in front themselves: 9.50 becomes $9.50, and an unknown amount shows as a
  // lone $. The names stay literal types through as const, as the translation key below is built
  // from them.
  const rows = [
    ['engagementEarnings', currency + useMoney(selectors.selectTotalEngagment, '')],
    ['salesEarnings', currency + useMoney(selectors.selectTotalSales, '')],
    ['threeSecViewCount', useCount(selectors.selectViewsAbove3Seconds)],
    ['fiftyPercentWatchRatio', useCount(selectors.selectViewsAbove50Percent)],
  ] as const;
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

export function MonthEarningRow() {
  const styles = useStyles();
  // The sign is added further down, outside useMoney, so it stays in place when the amount is
  // empty.
  const amount = useMoney(selectors.selectCurrentMonthEarning, '');
  return (
    <View accessible style={styles.summaryRow}>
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
  const amount = useMoney(selectors.selectTotalEarning, '');
  // The icon's two colours pair up with the tile's in the same order: primary on low-opacity
  // primary, then white on primary. Changing one pair alone can make the icon vanish into its
  // tile.
  return (
    <View accessible style={styles.summaryRow}>
      <View style={[styles.square, styles.tile]}>
        <Icon name="wallet" size={28} color={useTheme(COLORS.primary, COLORS.white)} />
      </View>
      <BoldText style={styles.label}>{t('postStats.totalEarning')}</BoldText>
      <Figure size={22}>{currency + amount}</Figure>
    </View>
  );
}

const borderColor = setTheme(COLORS.grey3, COLORS.grey23);

/**
 * The margin of -20 on counters cancels the sheet's side padding of 20, so the columns reach its
 * edges. In the summary, flex 1 makes the two rows share the panel's height equally.
 */
const useStyles = createStyles({
  counters: { flexDirection: 'row', marginHorizontal: -20 },
  column: { flex: 1, alignItems: 'center', gap: 2 },
  lineAtLeft: { borderLeftWidth: 1, borderColor },
  lineAbove: { borderTopWidth: 1, borderColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 44 },
  box: { height: 56, paddingHorizontal: 16, borderWidth: 1, borderRadius: 12, borderColor },
  label: { flex: 1 },
  summaryRow: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  square: { alignItems: 'center', justifyContent: 'center', width: 38, height: 38 },
  tile: { borderRadius: 10, backgroundColor: setTheme(COLORS.lowOpacityPrimary, COLORS.primary) },
});
