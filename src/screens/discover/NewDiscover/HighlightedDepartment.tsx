import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useDispatch } from 'react-redux';
import type { ShopTabItem } from '@/api/records/discover';
import { gradientColors } from '@/components/live/LiveStatusBadge/LiveStatusBadge';
import { useIsFocused, useOnFocus } from '@/hooks/core/navigation';
import { useGetState, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { Gradient } from '@/platform/gradient';
import { departmentStats } from '@/state/discover/departmentStats';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BlinkingDot } from '@/ui/BlinkingDot/BlinkingDot';
import { BoldText } from '@/ui/Text/Text';
import { DepartmentTile } from './DepartmentTile';
import { HIGHLIGHTED_ITEM, ITEM_MARGIN_HORIZONTAL } from './departmentGrid';
import { useShopPreferences } from './useShopSearch';

const GRADIENT_COLORS = [COLORS.buttonGradientStart, COLORS.buttonGradientEnd] as const;
const FRAME_WIDTH = 1.5;

const { creators, selectors } = departmentStats;

/** Asked anew whenever the Shop comes to the front. */
const useHasShowOnline = (departmentId: string | undefined) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const preferences = useShopPreferences();
  useOnFocus(() => {
    if (departmentId && !selectors.selectLoading(getState(), departmentId)) {
      dispatch(creators.fetch({ data: { departmentId, ...preferences } }));
    }
  }, [departmentId, preferences]);
  return useSelectorFor(selectors.selectHasShowOnline, departmentId);
};

/** The frame fades out and in once a second while it pulses, and otherwise shows whole. */
const useGradientStyle = (isPulsing: boolean) => {
  const opacity = useSharedValue(1);
  useEffect(() => {
    const fadeOut = { duration: 500, easing: Easing.out(Easing.quad) };
    opacity.set(isPulsing ? withRepeat(withTiming(0, fadeOut), -1, true) : 1);
  }, [isPulsing]);
  return useAnimatedStyle(() => ({ opacity: opacity.get() }));
};

function LivePill() {
  return (
    <Gradient colors={gradientColors} angle={90} style={useStyles().pill}>
      <BoldText fontSize={8} color={COLORS.white} numberOfLines={1}>
        {t('stream.live')}
      </BoldText>
      <BlinkingDot size={3} />
    </Gradient>
  );
}

/** The department of live shows, across both columns. It says so while one is on air. */
export function HighlightedDepartment({ department }: { department: ShopTabItem }) {
  const styles = useStyles();
  const isOnAir = useHasShowOnline(department.meta?.departmentId);
  const pulse = useGradientStyle(useIsFocused() && isOnAir);
  return (
    <View style={styles.box}>
      <Animated.View style={[StyleSheet.absoluteFill, pulse]}>
        <Gradient colors={GRADIENT_COLORS} style={styles.frame} />
      </Animated.View>
      <DepartmentTile department={department} style={styles.tile}>
        {isOnAir && <LivePill />}
      </DepartmentTile>
    </View>
  );
}

const useStyles = createStyles({
  box: { ...HIGHLIGHTED_ITEM, boxShadow: '0 2px 10px rgba(255, 102, 203, 0.3)' },
  frame: { flex: 1, borderRadius: HIGHLIGHTED_ITEM.borderRadius },
  tile: {
    flex: 1,
    margin: FRAME_WIDTH,
    borderWidth: ITEM_MARGIN_HORIZONTAL,
    borderColor: setTheme(COLORS.light, COLORS.background),
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    width: 38,
    height: 13,
    borderRadius: 7,
  },
});
