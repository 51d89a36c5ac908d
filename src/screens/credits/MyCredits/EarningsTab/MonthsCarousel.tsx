import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useAppSelector } from '@/hooks/core/store';
import { monthsBalance } from '@/state/credits/monthsBalance';
import { COLORS } from '@/theme/colors';
import { MonthCircle, MonthCirclePlaceholder, SIZE } from './MonthCircle';
import { SnapCarousel } from './SnapCarousel';
import { useIsAwaited } from './useIsAwaited';

const RING = 181;
/** How much of each neighbouring month's box reaches into the screen. */
const PEEK = 64;

/** The months as circles. The one in the dashed ring has its full size. */
export function MonthsCarousel() {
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

const styles = StyleSheet.create({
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
});
