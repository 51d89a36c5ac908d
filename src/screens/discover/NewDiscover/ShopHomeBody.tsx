import { type ComponentProps, useEffect } from 'react';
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
import { CoverTile } from '@/components/discover/tiles/coverTiles';
import { gradientColors } from '@/components/live/LiveStatusBadge/LiveStatusBadge';
import { screenWidth } from '@/config/screen';
import { TILE_RADIUS } from '@/config/tiles';
import { useIsFocused, useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { Gradient } from '@/platform/gradient';
import { departmentStats } from '@/state/discover/departmentStats';
import { shop } from '@/state/discover/shop';
import { shopTabs } from '@/state/discover/shopTabs';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BlinkingDot } from '@/ui/BlinkingDot/BlinkingDot';
import { List, type ListEntry } from '@/ui/List/List';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { BoldText } from '@/ui/Text/Text';
import { type BodyProps, useListProps } from './bodyProps';
import { useShopPreferences } from './useShopSearch';

const SCREEN_MARGIN_HORIZONTAL = 3;
const ITEM_MARGIN_HORIZONTAL = 2;
const ITEM_HEIGHT = 161;
const ITEM_MARGIN_BOTTOM = 4;
/** From the screen's edge to a tile. */
const SIDE_INSET = SCREEN_MARGIN_HORIZONTAL + ITEM_MARGIN_HORIZONTAL;

/** The size of the department that takes both columns. */
const HIGHLIGHTED_ITEM = {
  width: screenWidth - 2 * SIDE_INSET,
  height: 157,
  marginTop: 4,
  marginBottom: 8,
  marginHorizontal: SIDE_INSET,
  borderRadius: 10,
};

type TileProps = Pick<ComponentProps<typeof CoverTile>, 'style' | 'children'> & {
  department: ShopTabItem;
};

/** Chooses the department's tab. Unlike a tap on that tab, it keeps the chosen categories. */
function DepartmentTile({ department: { value, label, meta }, ...props }: TileProps) {
  const setTab = useAction(shop.creators.setTab);
  return (
    <CoverTile
      {...props}
      raw
      label={meta?.displayLabel || label}
      image={meta?.image}
      blurHash={meta?.blurHash}
      fontSize={15}
      onPress={() => setTab({ value })}
    />
  );
}

const GRADIENT_COLORS = [COLORS.buttonGradientStart, COLORS.buttonGradientEnd] as const;
const FRAME_WIDTH = 1.5;

/** Whether a show is on air. Fetched again whenever the Shop comes to the front. */
const useHasShowOnline = (departmentId: string | undefined) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const preferences = useShopPreferences();
  useOnFocus(() => {
    if (departmentId && !departmentStats.selectors.selectLoading(getState(), departmentId)) {
      dispatch(departmentStats.creators.fetch({ data: { departmentId, ...preferences } }));
    }
  }, [departmentId, preferences]);
  return useSelectorFor(departmentStats.selectors.selectHasShowOnline, departmentId);
};

/** The frame of the highlighted department fades out and in once a second while it pulses. */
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

/** The department of live shows, with a "LIVE" pill while one is on air. */
function HighlightedDepartment({ department }: { department: ShopTabItem }) {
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

const tileSize = { height: ITEM_HEIGHT };
const getValue = ({ value }: ShopTabItem) => value;
const renderTile = ({ item }: ListEntry<ShopTabItem>) => (
  <DepartmentTile department={item} style={tileSize} />
);

const TilePlaceholder = () => (
  <LoaderPlaceholder height={ITEM_HEIGHT} borderRadius={TILE_RADIUS} marginBottom={0} />
);

const HighlightedPlaceholder = () => (
  <ShimmerLoader isLoading>
    <LoaderPlaceholder {...HIGHLIGHTED_ITEM} />
  </ShimmerLoader>
);

/** The departments, in two columns. */
export function ShopHomeBody(props: BodyProps) {
  const isAwaited = useAppSelector(shopTabs.selectors.selectUnfetched);
  const highlighted = useAppSelector(shopTabs.selectors.selectHiglightedDepartment);
  const header = highlighted && <HighlightedDepartment department={highlighted} />;
  return (
    <List
      {...useListProps(props)}
      data={useAppSelector(shopTabs.selectors.selectRegularDepartments)}
      renderItem={renderTile}
      keyExtractor={getValue}
      numColumns={2}
      columnGap={2 * ITEM_MARGIN_HORIZONTAL}
      rowGap={ITEM_MARGIN_BOTTOM}
      sideInset={SIDE_INSET}
      isLoading={isAwaited}
      Placeholder={TilePlaceholder}
      placeholderCount={6}
      ListHeaderComponent={isAwaited ? HighlightedPlaceholder : header}
    />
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
