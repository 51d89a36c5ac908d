import { useEffect } from 'react';
import { FilterGrids } from '@/components/search/filters/FilterOptionGrid';
import { FilterSheet } from '@/components/search/filters/FilterSheet';
import { GenderFilterRow } from '@/components/search/filters/GenderFilterRow';
import {
  CategoryFilterSection,
  SkinConcernFilterSection,
  SortFilterSection,
  SubCategory2FilterSection,
  SubCategoryFilterSection,
} from '@/components/search/filters/sections';
import { useSelectorFor } from '@/hooks/core/store';
import {
  useAreOptionsLoading,
  useFetchFilters,
  useSheetBrandId,
} from '@/hooks/search/filterOptions';
import { useCollectionId, useResetFilters } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { brand } from '@/state/catalogue/brand';
import { filters } from '@/state/search/filters';

/** The filters of a brand's page. Only what the brand has is offered. */
export default function BrandCategoryFilters() {
  const listId = useCollectionId();
  const brandId = useSheetBrandId();
  const hasBothGenders = useSelectorFor(brand.selectors.selectHasBothGenders, brandId);
  const chosen = useSelectorFor(filters.selectors.selectFilters, listId);
  const hasCategory = chosen.category.length > 0;
  const fetchFilters = useFetchFilters();
  useEffect(() => fetchFilters(chosen), [fetchFilters, chosen]);
  return (
    <FilterSheet title={t('filters.filters')} onReset={useResetFilters()}>
      <FilterGrids isLoading={useAreOptionsLoading()}>
        <SortFilterSection />
        {hasBothGenders && <GenderFilterRow />}
        <CategoryFilterSection />
        <SubCategoryFilterSection />
        <SubCategory2FilterSection hasCategory={hasCategory} />
        {hasCategory && <SkinConcernFilterSection />}
      </FilterGrids>
    </FilterSheet>
  );
}
