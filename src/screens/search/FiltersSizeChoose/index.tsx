import { StyleSheet } from 'react-native';
import { SizeOptionsGrid } from '@/components/onboarding/sizes/SizeOptionsGrid';
import { FilterSheet } from '@/components/search/filters/FilterSheet';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectSearchFilter } from '@/hooks/search/filterOptions';
import { useFilter, useSetFilter } from '@/hooks/search/filters';
import { mapValuesToFilters, SIZE_FIELDS_LABELS } from '@/state/search/filterKeys';
import { ScrollView } from '@/ui/ScrollView/ScrollView';

/** The sizes of one kind. They are stored without their counts, to compare with the profile's. */
export default function FiltersSizeChoose() {
  const field = useNavigationParam('FiltersSizeChoose', 'field') ?? 'topSize';
  const options = useSelectSearchFilter(field);
  const chosen = useFilter(field).map(({ value }) => value);
  const setSizes = useSetFilter(field);
  const toggle = (size: string) => {
    const sizes = chosen.includes(size) ? chosen.filter(one => one !== size) : [...chosen, size];
    setSizes(mapValuesToFilters(sizes));
  };
  return (
    <FilterSheet title={SIZE_FIELDS_LABELS[field]} onReset={() => setSizes(undefined)}>
      <ScrollView contentContainerStyle={styles.grid}>
        <SizeOptionsGrid options={options} state={chosen} onItemPress={toggle} />
      </ScrollView>
    </FilterSheet>
  );
}

const styles = StyleSheet.create({ grid: { padding: 16 } });
