import { Pressable, View } from 'react-native';
import Animated from 'react-native-reanimated';
import type { MonthEarnings } from '@/api/records/credits';
import { useLayout } from '@/hooks/core/layout';
import { useAppSelector } from '@/hooks/core/store';
import { monthsBalance } from '@/state/credits/monthsBalance';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { format } from '@/utils/dateTexts';
import { currency, formatAmountScale } from '@/utils/money';
import { caption } from '../../looks';
import { useEasedScale } from '../../useEasedScale';
import { SnapCarousel } from './SnapCarousel';
import { useIsAwaited } from './useIsAwaited';

/** Diameters of a month at its full size, and of the dashed ring around it. */
const SIZE = 160;
const RING = 181;
/** How much of each neighbouring month's box reaches into the screen. */
const PEEK = 64;

type Props = MonthEarnings & { active: boolean; onPress: () => void };

function MonthCircle({ month, summary, active, onPress }: Props) {
  const styles = useStyles();
  const scale = useEasedScale(active ? 1 : 0.5);
  return (
    <Pressable role="button" aria-current={active} onPress={onPress}>
      <Animated.View style={[styles.circle, scale]}>
        <View style={styles.inner}>
          <RegularText style={styles.month}>{format(month, 'MMMM')}</RegularText>
          <View style={styles.amount}>
            <SemiBoldText style={styles.currency}>{currency}</SemiBoldText>
            <SemiBoldText
              fontSize={29}
              numberOfLines={1}
              adjustsFontSizeToFit
              style={styles.figure}
            >
              {formatAmountScale(summary?.amount, summary?.scale, '')}
            </SemiBoldText>
          </View>
        </View>
      </Animated.View>
    </Pressable>
  );
}

function MonthCirclePlaceholder() {
  return (
    <ShimmerLoader isLoading>
      <LoaderPlaceholder
        width={SIZE - 20}
        height={SIZE - 20}
        borderRadius={SIZE / 2}
        marginBottom={0}
      />
    </ShimmerLoader>
  );
}

/** The months as circles. The one in the dashed ring has its full size. */
export function MonthsCarousel() {
  const styles = useStyles();
  const months = useAppSelector(monthsBalance.selectors.selectItems);
  const isLoading = useIsAwaited(monthsBalance.selectors.selectUnfetched);
  const startPadding = (useLayout().screenWidth - SIZE) / 2;
  return (
    <View style={styles.area}>
      <View style={styles.ring} />
      {isLoading ? (
        <MonthCirclePlaceholder />
      ) : (
        <SnapCarousel
          data={months}
          ItemComponent={MonthCircle}
          itemSize={SIZE}
          itemMargin={startPadding - PEEK}
          startPadding={startPadding}
        />
      )}
    </View>
  );
}

const round = (size: number) =>
  ({
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
  }) as const;

const useStyles = createStyles({
  area: { height: SIZE, alignItems: 'center', justifyContent: 'center', marginBottom: 16 },
  ring: {
    position: 'absolute',
    width: RING,
    height: RING,
    borderWidth: 1,
    borderRadius: RING / 2,
    borderStyle: 'dashed',
    borderColor: COLORS.grey4,
  },
  circle: {
    ...round(SIZE),
    borderWidth: setTheme(1, 8),
    borderColor: setTheme(COLORS.grey2, COLORS.primary),
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  inner: { ...round(SIZE - 16), gap: 2, borderWidth: setTheme(1, 0), borderColor: COLORS.grey3 },
  month: caption,
  amount: { maxWidth: '100%', flexDirection: 'row', gap: 2 },
  currency: { marginTop: 6, fontSize: 10 },
  figure: { flexShrink: 1 },
});
