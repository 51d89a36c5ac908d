import { memo } from 'react';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import { useLayout } from '@/hooks/core/layout';
import { useSelectorFor } from '@/hooks/core/store';
import { brand } from '@/state/catalogue/brand';
import { List, type ListProps } from '@/ui/List/List';
import { BrandSectionCard } from '../BrandSectionCard/BrandSectionCard';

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
