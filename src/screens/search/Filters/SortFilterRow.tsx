import { useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { FilterPillLine, FilterPillPlaceholders } from '@/components/search/filters/FilterPill';
import { FilterRowSection } from '@/components/search/filters/FilterRowSection';
import { useAreOptionsLoading, useOptions } from '@/hooks/search/filterOptions';
import { t } from '@/i18n/t';
import { searchFilters } from '@/state/search/searchFilters';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { FilterItemPill } from './FilterItemPill';
import { useSortScrollHint } from './useSortScrollHint';

export function SortFilterRow() {
  const sorts = useOptions(searchFilters.selectors.selectSort);
  const isLoading = useAreOptionsLoading() && sorts.length === 0;
  const line = useRef<ScrollViewInstance>(null);
  useSortScrollHint(line, !isLoading);
  return (
    <FilterRowSection title={t('filters.sort')}>
      <ShimmerLoader isLoading={isLoading}>
        <FilterPillLine ref={line}>
          {isLoading && <FilterPillPlaceholders count={3} />}
          {sorts.map(item => (
            <FilterItemPill key={item.label} type="sort" item={item} />
          ))}
        </FilterPillLine>
      </ShimmerLoader>
    </FilterRowSection>
  );
}
