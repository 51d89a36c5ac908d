import { useMemo } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { useDispatch } from 'react-redux';
import type { DiscoverQuery } from '@/api/records/discover';
import { ProductGrid } from '@/components/catalogue/ProductGrid/ProductGrid';
import { DiscoverSectionHeader } from '@/components/discover/Section/DiscoverSectionHeader';
import { QuerySliderSection } from '@/components/discover/Section/QuerySliderSection';
import { useGetState, useSelectorFor } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { collection } from '@/state/discover/collection';
import { collectionProducts } from '@/state/discover/collectionProducts';
import { collectionProductsFilter } from '@/state/discover/collectionProductsFilter';
import { _postsType } from '@/state/discover/constants';
import { getGroupKey } from '@/state/discover/query';

const { creators, selectors } = collectionProducts;

const MOST_POPULAR: DiscoverQuery = {
  sort: [{ voteResult: 'desc' }, { voted: 'desc' }],
  order: 'desc',
};

function CollectionListHeader({ collectionId }: { collectionId: string }) {
  const filters = useSelectorFor(collection.selectors.selectFilters, collectionId);
  const isCurated = useSelectorFor(collection.selectors.selectIsCollection, collectionId);
  const query = useMemo(() => ({ ...MOST_POPULAR, ...filters }), [filters]);
  return (
    <>
      <QuerySliderSection type={_postsType} label={t('discover.mostPopular')} query={query} />
      <DiscoverSectionHeader
        title={t(isCurated ? 'discover.allCollectionItems' : 'discover.allCategoriesItems')}
      />
    </>
  );
}

type Props = { collectionId: string; topInset: number; scrollOffset: SharedValue<number> };

/** The collection's products, or those of the chosen chip. Each chip keeps its own pages. */
export function CollectionProductList({ collectionId, ...grid }: Props) {
  const getState = useGetState();
  const dispatch = useDispatch();
  const query = useSelectorFor(collection.selectors.selectProductsFilters, collectionId);
  const groupKey = getGroupKey(query);
  const ids = useSelectorFor(selectors.selectItems, groupKey);
  const hasItems = ids.length > 0;
  const hasFailed = useSelectorFor(selectors.selectItemHasFailedToLoad, groupKey);
  const isLoading = useSelectorFor(selectors.selectPositiveItemLoading, groupKey);
  const load = () => {
    if (!hasItems) {
      dispatch(creators.fetch({ data: query }));
    }
  };
  useLoad(load, [query, hasItems], hasFailed);
  const fetchMore = () => {
    if (selectors.selectCanFetchMore(getState(), groupKey)) {
      const page = selectors.selectNextPage(getState(), groupKey);
      dispatch(creators.fetchMore({ data: { page, ...query } }));
    }
  };

  const chip = useSelectorFor(
    collectionProductsFilter.selectors.selectCollectionFilterId,
    collectionId,
  );

  return (
    <ProductGrid
      {...grid}
      data={ids}
      groupKey={groupKey}
      isLoading={isLoading || hasFailed}
      onEndReached={fetchMore}
      ListHeaderComponent={chip ? null : <CollectionListHeader collectionId={collectionId} />}
    />
  );
}
