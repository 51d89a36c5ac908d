import { useMemo } from 'react';
import { ITEM_SOURCE, SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { useNavigationParam } from '@/hooks/core/navigation';
import { TEST_IDS } from '@/theme/ids';
import { ProductGrid, type ProductGridProps } from './ProductGrid';

/** The closet of a profile. An add to the cart from it names the profile as its source. */
export function UserClosetProductGrid(props: ProductGridProps) {
  const sourceId = useNavigationParam('UserProfile', 'userId') ?? undefined;
  const source = useMemo(() => [{ sourceType: ITEM_SOURCE.USER_PROFILE, sourceId }], [sourceId]);
  return (
    <SourceContextProvider value={source}>
      <ProductGrid {...props} testID={TEST_IDS.screenList} />
    </SourceContextProvider>
  );
}
