import { useGenderList } from '@/hooks/search/useGenderList';
import { t } from '@/i18n/t';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { FilterPill, FilterPillLine, FilterPillPlaceholders } from './FilterPill';
import { FilterRowSection } from './FilterRowSection';

/** A chosen gender can't be taken back by a press. */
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
