import { useState } from 'react';
import type { FilterItem, SearchFilterKey } from '@/api/records/discover';
import {
  FilterGrids,
  FilterOptionGrid,
  FilterOptionTile,
  type GridProps,
} from '@/components/search/filters/FilterOptionGrid';
import { ResultsButton, Wrapper } from '@/components/search/filters/FilterSheet';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useLoad } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { getIsAvailable } from '@/state/search/filterKeys';
import { choose, filtersToRequestPayload, getIsChosen } from '@/state/search/searchBoxFilters';
import {
  searchBoxFiltersPosts,
  searchBoxFiltersProducts,
  searchBoxSortPosts,
  searchBoxSortProducts,
} from '@/state/search/searchBoxOptions';

const SLICES = {
  post: { options: searchBoxFiltersPosts, sorts: searchBoxSortPosts },
  product: { options: searchBoxFiltersProducts, sorts: searchBoxSortProducts },
};

const SECTIONS = [
  { type: 'category', title: t('filters.categories') },
  { type: 'subCategory', title: t('filters.subCategories') },
  { type: 'subCategory2', title: t('filters.subCategories2') },
  { type: 'brand', title: t('filters.brands') },
  { type: 'skincareConcerns', title: t('filters.skinConcerns') },
] as const;

const useParam = <Name extends 'sortType' | 'query' | 'gender' | 'filters' | 'onSave'>(
  name: Name,
) => useNavigationParam('SearchBoxFilters', name);

const useSlices = () => SLICES[useParam('sortType') ?? 'product'];

type SectionProps = Pick<GridProps, 'renderItem'>;

function SearchBoxSortSection({ renderItem }: SectionProps) {
  const { creators, selectors } = useSlices().sorts;
  const fetch = useAction(creators.fetch);
  useLoad(() => fetch(), [], useAppSelector(selectors.selectHasFailedToLoad));
  const sorts = useAppSelector(selectors.selectSortList).flatMap(({ label, value: [value] }) =>
    value === undefined ? [] : [{ label, value }],
  );
  return (
    <FilterOptionGrid
      title={t('filters.sort')}
      data={sorts}
      renderItem={renderItem}
      placeholdersRange={5}
    />
  );
}

function SearchBoxFilterSection({ type, ...grid }: SectionProps & (typeof SECTIONS)[number]) {
  const { selectors } = useSlices().options;
  const options = useSelectorFor(selectors.selectFilterList, type).filter(({ count }) =>
    getIsAvailable(count),
  );
  const isUnfetched = useAppSelector(state => !selectors.selectData(state));
  const isLoading = useAppSelector(selectors.selectLoading);
  return (
    (isUnfetched || isLoading || options.length > 0) && (
      <FilterOptionGrid {...grid} data={options} />
    )
  );
}

/** Sorts and narrows the search box's looks or products. Choices apply only with "View results". */
export default function SearchBoxFilters() {
  const { creators, selectors } = useSlices().options;
  const query = useParam('query');
  const gender = useParam('gender');
  const [chosen, setChosen] = useState(useParam('filters'));
  const fetch = useAction(creators.fetch);
  const hasFailed = useAppSelector(selectors.selectHasFailedToLoad);
  useLoad(
    () => fetch({ data: { query, gender, ...filtersToRequestPayload(chosen) } }),
    [query, gender, chosen],
    hasFailed,
  );
  useUnmountEffect(useAction(creators.reset));

  const onSave = useParam('onSave');
  const close = useCloseScreen();
  const save = () => {
    onSave?.(chosen);
    close();
  };
  const renderTile = (type: SearchFilterKey, { label, value }: FilterItem) => (
    <FilterOptionTile
      label={label}
      isSelected={getIsChosen(chosen, { type, label, value })}
      onPress={() => setChosen(before => choose(before, { type, label, value }))}
    />
  );
  return (
    <Wrapper>
      <FilterGrids isLoading={!!useAppSelector(selectors.selectLoading) || hasFailed}>
        <SearchBoxSortSection renderItem={({ item }) => renderTile('sort', item)} />
        {SECTIONS.map(section => (
          <SearchBoxFilterSection
            key={section.type}
            {...section}
            renderItem={({ item }) => renderTile(section.type, item)}
          />
        ))}
      </FilterGrids>
      <ResultsButton onPress={save} />
    </Wrapper>
  );
}
