import { useCallback } from 'react';
import { ShopPostTile } from '@/components/discover/tiles/ShopPostTile';
import { useBrandProducts, useBrandTrends } from '@/hooks/catalogue/brandPage';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { postsSearch } from '@/state/search/postsSearch';
import { DarkThemeProvider } from '@/theme/theme';
import { BrandInfoView } from './BrandInfoView';

/** The server's label of the row whose posts the page shows. */
const MOST_POPULAR = 'Most Popular';

const IN_COLUMN = { width: '100%', marginHorizontal: 0 } as const;

/** All about a brand, as its shop page loaded it. Dark in either theme. */
export default function BrandInfo() {
  const brandId = useNavigationParam('BrandInfo', 'brandId', '');
  // The products don't show here, but they are kept ready, and their filters end with this screen.
  useBrandProducts(brandId);
  const { sections } = useBrandTrends(brandId);
  const { key: groupKey = '', query } = sections.find(({ label }) => label === MOST_POPULAR) ?? {};
  const posts = useSelectorFor(postsSearch.selectors.selectItemsForSlider, groupKey || null);
  const renderItem = useCallback(
    ({ item }: { item: string }) => (
      <ShopPostTile postId={item} style={IN_COLUMN} {...{ groupKey, query }} />
    ),
    [groupKey, query],
  );
  return (
    <DarkThemeProvider>
      <BrandInfoView brandId={brandId} data={posts} renderItem={renderItem} />
    </DarkThemeProvider>
  );
}
