import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import { HORIZONTAL_SEPARATOR_WIDTH, TILE_RADIUS } from '@/config/tiles';
import { useLayout } from '@/hooks/core/layout';
import { useSelectorFor } from '@/hooks/core/store';
import { brand } from '@/state/catalogue/brand';
import { HORIZONTAL_POST_SLIDE_SIZE } from '@/state/posts/constants';
import { List, type ListProps } from '@/ui/List/List';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { BrandSectionCard } from '../BrandSectionCard/BrandSectionCard';
import { ITEM_HEIGHT, ITEM_MARGIN } from '../BrandSectionCard/BrandSectionCardView';

const Slide = () => (
  <LoaderPlaceholder
    {...HORIZONTAL_POST_SLIDE_SIZE}
    borderRadius={TILE_RADIUS}
    marginHorizontal={HORIZONTAL_SEPARATOR_WIDTH}
  />
);

const BrandCardPlaceholder = () => (
  <View style={styles.card}>
    <View style={styles.head}>
      <LoaderPlaceholder width={64} height={64} borderRadius={32} marginBottom={0} />
      <View style={styles.texts}>
        <LoaderPlaceholder width="75%" height={18} borderRadius={4} marginBottom={4} />
        <LoaderPlaceholder width="50%" height={12} borderRadius={2} marginBottom={0} />
      </View>
      <LoaderPlaceholder width={90} height={30} borderRadius={15} marginBottom={0} />
    </View>
    <View style={styles.slides}>
      <Slide />
      <Slide />
      <Slide />
    </View>
  </View>
);

export function BrandListPlaceholder() {
  return (
    <ShimmerLoader isLoading>
      <BrandCardPlaceholder />
      <BrandCardPlaceholder />
    </ShimmerLoader>
  );
}

const SCROLL_BAR = { right: 1 };

const BrandListItem = memo(({ brandId }: { brandId: string }) => (
  <BrandSectionCard
    brandId={brandId}
    posts={useSelectorFor(brand.selectors.selectSamplePosts, brandId)}
  />
));

const renderBrand = ({ item }: { item: string }) => <BrandListItem brandId={item} />;

type Props = Omit<ListProps<string>, 'data' | 'renderItem' | 'keyExtractor'> & {
  brands: readonly string[];
  disableTopPadding?: boolean;
};

/** Brand cards, one below the other. */
export function BrandList({ brands, disableTopPadding = false, ...list }: Props) {
  return (
    <List
      scrollIndicatorInsets={SCROLL_BAR}
      contentContainerStyle={{
        paddingTop: disableTopPadding ? 0 : 8,
        paddingBottom: useLayout().bottomInset + TAB_BAR_HEIGHT + 24,
      }}
      {...list}
      data={brands}
      renderItem={renderBrand}
      keyExtractor={String}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    height: ITEM_HEIGHT,
    marginBottom: ITEM_MARGIN,
    overflow: 'hidden',
  },
  head: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 16, marginBottom: 7 },
  texts: { flex: 1, marginHorizontal: 16 },
  slides: { flexDirection: 'row', marginLeft: 3 },
});
