import { useEffect } from 'react';
import { FilterGrids } from '@/components/search/filters/FilterOptionGrid';
import { ViewResultsButton, Wrapper } from '@/components/search/filters/FilterSheet';
import {
  BrandFilterSection,
  CategoryFilterSection,
  SkinConcernFilterSection,
  SortFilterSection,
  SubCategory2FilterSection,
  SubCategoryFilterSection,
} from '@/components/search/filters/sections';
import { useSelectorFor } from '@/hooks/core/store';
import { useAreOptionsLoading, useFetchFilters } from '@/hooks/search/filterOptions';
import { useCollectionId } from '@/hooks/search/filters';
import { CATEGORY_LISTS } from '@/state/search/filterKeys';
import { filters } from '@/state/search/filters';

const { selectCategories, selectSubCategories } = filters.selectors;

/** The Shop tab's filters. Brands and skin concerns are offered once a department is chosen. */
export default function ShopCategoryFilters() {
  const listId = useCollectionId();
  const category = useSelectorFor(selectCategories, listId);
  const subCategory = useSelectorFor(selectSubCategories, listId);
  const hasCategory = category.length > 0;
  const fetchFilters = useFetchFilters();
  useEffect(
    () => fetchFilters({ category, subCategory, params: hasCategory ? null : CATEGORY_LISTS }),
    [fetchFilters, category, subCategory, hasCategory],
  );
  return (
    <Wrapper>
      <FilterGrids isLoading={useAreOptionsLoading()}>
        <SortFilterSection />
        <CategoryFilterSection showsAll />
        <SubCategoryFilterSection showsAll />
        <SubCategory2FilterSection hasCategory={hasCategory} />
        {hasCategory && <BrandFilterSection />}
        {hasCategory && <SkinConcernFilterSection />}
      </FilterGrids>
      <ViewResultsButton />
    </Wrapper>
  );
}
