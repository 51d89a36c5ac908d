import type { ComponentType } from 'react';
import { memo, type ReactElement, useCallback } from 'react';
import { BrandBannerTile } from '@/components/catalogue/BrandBannerTile/BrandBannerTile';
import { ProductCard } from '@/components/catalogue/ProductCard/ProductCard';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useTrendingSliderTracking } from '@/hooks/discover/useTrendingSliderTracking';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { _liveType, _liveWideComponentType } from '@/state/discover/constants';
import { isSearchType, SEARCHES, type SearchType } from '@/state/discover/searches';
import type { ShopSection } from '@/state/discover/sections';
import { CollectionTile } from '../tiles/CollectionTile';
import { LiveGroupTile } from '../tiles/LiveGroupTile';
import { LiveSlideItem } from '../tiles/LiveSlideItem';
import { PersonSlideItem } from '../tiles/PersonSlideItem';
import { ShopPostTile } from '../tiles/ShopPostTile';
import type { SectionHeaderProps } from './DiscoverSectionHeader';
import { SliderSection } from './SliderSection';
import { LIVE_SLIDE_ITEM_WIDE_SIZE, SECTION_SIZES } from './sizes';

/** A row that is still to come has only a key and a type. */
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

/** One row of the shop: what the search of its type holds under its key. It asks for nothing. */
export const ShopSectionSlider = memo(function ShopSectionSlider(props: Props) {
  const { type } = props.section;
  return isSearchType(type) ? <Row {...props} type={type} /> : null;
});
