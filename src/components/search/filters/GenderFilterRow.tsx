import type { Gender } from '@/api/records/social';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useAreOptionsLoading, useOptions } from '@/hooks/search/filterOptions';
import { useCollectionId, useFilter } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { PRODUCTS } from '@/state/search/filterKeys';
import { filters } from '@/state/search/filters';
import { searchFilters } from '@/state/search/searchFilters';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { FilterPill, FilterPillLine, FilterPillPlaceholders, FilterRowSection } from './FilterPill';

const isGender = (value: string): value is Gender => value === 'female' || value === 'male';

/** The genders to choose from. The Shop shows one at a time; any other list may show both. */
const useGenderList = () => {
  const listId = useCollectionId();
  const genders = useOptions(searchFilters.selectors.selectGenders);
  const selected = useSelectorFor(filters.selectors.selectFiltersGender, listId);
  const sort = useFilter('sort');
  const setFilter = useAction(filters.creators.setFilter);
  const onPress = useEvent((value: string) => {
    if (isGender(value) && !selected.includes(value)) {
      // What was chosen for another gender might leave nothing: only the sort stays.
      const gender = listId === PRODUCTS ? [value] : [...selected, value];
      setFilter({ path: [listId], value: { sort, gender } });
    }
  });
  return { genders, selected, onPress, loading: useAreOptionsLoading() && genders.length === 0 };
};

/** The pills of the genders. Unlike other pills, a chosen one can't be unchosen. */
export function GenderFilterRow() {
  const { genders, selected, onPress, loading } = useGenderList();
  return (
    <FilterRowSection title={t('filters.gender')}>
      <ShimmerLoader isLoading={loading}>
        <FilterPillLine>
          {loading && <FilterPillPlaceholders count={2} />}
          {genders.map(({ value, label }) => {
            const isSelected = selected.some(gender => gender === value);
            return (
              <FilterPill
                key={value}
                label={label}
                isSelected={isSelected}
                disabled={isSelected}
                onPress={() => onPress(value)}
              />
            );
          })}
        </FilterPillLine>
      </ShimmerLoader>
    </FilterRowSection>
  );
}
