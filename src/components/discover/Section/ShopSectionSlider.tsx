import { type ComponentType, memo, type ReactElement, useCallback, useRef } from 'react';
import type { SortValue } from '@/api/records/discover';
import { BrandBannerTile } from '@/components/catalogue/BrandBannerTile/BrandBannerTile';
import { ProductCard } from '@/components/catalogue/ProductCard/ProductCard';
import { LiveTile } from '@/components/live/LiveTile/LiveTile';
import { useNavigation, useRouteParams } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useNavigateToLive } from '@/hooks/live/useNavigateToLive';
import { useEffectTracking, useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { _liveType, _liveWideComponentType } from '@/state/discover/constants';
import { isSearchType, SEARCHES, type SearchType } from '@/state/discover/searches';
import type { ShopSection } from '@/state/discover/sections';
import { CollectionTile, LiveGroupTile } from '../tiles/coverTiles';
import { PersonSlideItem } from '../tiles/PersonSlideItem';
import { ShopPostTile } from '../tiles/ShopPostTile';
import type { SectionHeaderProps } from './DiscoverSectionHeader';
import { SliderSection } from './SliderSection';
import { LIVE_SLIDE_ITEM_WIDE_SIZE, LIVE_SLIDER_ITEM_SIZE, SECTION_SIZES } from './sizes';

type LiveProps = { liveId: string; shopGroupKey: string; wide?: boolean };

/** A show in a row of the shop. It opens among the other shows of that row. */
function LiveSlideItem({ liveId, shopGroupKey, wide }: LiveProps) {
  const open = useNavigateToLive(liveId, TRACKING_CONTEXT.SHOP, shopGroupKey);
  return (
    <LiveTile
      liveId={liveId}
      horizontal={!wide}
      style={wide ? LIVE_SLIDE_ITEM_WIDE_SIZE : LIVE_SLIDER_ITEM_SIZE}
      onPress={() => open()}
    />
  );
}

/** A row that is still loading has only a key and a type. */
type Section = Pick<ShopSection, 'key'> & Partial<ShopSection>;

const getIsWide = ({ type, componentType }: Section) =>
  type === _liveType && componentType === _liveWideComponentType;

const CARDS: Readonly<Record<SearchType, (id: string, section: Section) => ReactElement>> = {
  product: id => <ProductCard productId={id} small />,
  post: (id, { key, query }) => (
    <ShopPostTile
      postId={id}
      groupKey={key}
      query={query}
      showVoteResult={false}
      horizontal
      hideDiscover
    />
  ),
  brand: id => <BrandBannerTile brandId={id} />,
  collection: id => <CollectionTile collectionId={id} context={TRACKING_CONTEXT.SHOP} slide />,
  user: id => <PersonSlideItem userId={id} />,
  liveShoppingShow: (id, section) => (
    <LiveSlideItem liveId={id} shopGroupKey={section.key} wide={getIsWide(section)} />
  ),
  liveFittingRoomGroup: id => <LiveGroupTile liveGroupId={id} slide />,
};

/** People have no screen for the whole list, so their rows have no link. */
const SEE_ALL_ROUTES = {
  product: 'DiscoverMoreProducts',
  post: 'DiscoverMorePosts',
  brand: 'DiscoverMoreBrands',
  collection: 'DiscoverMoreCollections',
  user: undefined,
  liveShoppingShow: 'DiscoverMoreLives',
  liveFittingRoomGroup: 'DiscoverMoreLiveGroup',
} as const;

type Props = {
  section: Section;
  isLoading?: boolean;
  SectionHeader?: ComponentType<SectionHeaderProps>;
};

/** Reports each drag of a row, and with "View All" how many came before it. */
const useTrendingSliderTracking = (type: string, sort: SortValue | undefined) => {
  const context = useRouteParams()?.context ?? TRACKING_CONTEXT.DISCOVER_TRENDING;
  const trackTap = useTappedEvent();
  const drags = useRef(0);
  const onScrollBeginDrag = useEvent(() => {
    drags.current += 1;
    trackTap(ACTION_NAMES.SLIDE_TRENDING_ITEM, { type, sort, context });
  });
  const trackMorePressed = useEffectTracking<void>(() => {
    const swipesCount = drags.current;
    drags.current = 0;
    trackTap(ACTION_NAMES.TRENDING_MORE_TAPPED, { type, sort, context, swipesCount });
  });
  return { onScrollBeginDrag, trackMorePressed };
};

function Row({ type, section, ...frame }: Props & { type: SearchType }) {
  const { key: groupKey, label, query } = section;
  const { navigate } = useNavigation();
  const ids = useSelectorFor(SEARCHES[type].selectors.selectItemsForSlider, groupKey);
  const { onScrollBeginDrag, trackMorePressed } = useTrendingSliderTracking(type, query?.sort);
  const renderItem = useCallback(
    ({ item }: { item: string }) => CARDS[type](item, section),
    [type, section],
  );
  const route = SEE_ALL_ROUTES[type];
  return (
    <SliderSection
      {...frame}
      data={ids}
      label={label}
      itemSize={getIsWide(section) ? LIVE_SLIDE_ITEM_WIDE_SIZE : SECTION_SIZES[type]}
      renderItem={renderItem}
      onScrollBeginDrag={onScrollBeginDrag}
      onPress={
        route &&
        (() => {
          trackMorePressed();
          navigate(route, { groupKey, label, query });
        })
      }
    />
  );
}

/** One row of the Shop. It sends no request: its items are in the search slice of its type. */
export const ShopSectionSlider = memo(function ShopSectionSlider(props: Props) {
  const { type } = props.section;
  return isSearchType(type) ? <Row {...props} type={type} /> : null;
});
