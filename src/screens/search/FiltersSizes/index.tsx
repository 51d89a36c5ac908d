import { StyleSheet } from 'react-native';
import { FilterSheet } from '@/components/search/filters/FilterSheet';
import { useSetMultipleFilters } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { EMPTY_SIZES, SIZE_FIELDS } from '@/state/discover/filterKeys';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { SizeFieldRow } from './SizeFieldRow';
import { UseMySizesRow } from './UseMySizesRow';

export default function FiltersSizes() {
  const setFilters = useSetMultipleFilters();
  return (
    <FilterSheet title={t('filters.sizes')} onReset={() => setFilters(EMPTY_SIZES)}>
      <ScrollView contentContainerStyle={styles.rows}>
        <UseMySizesRow />
        {SIZE_FIELDS.map(field => (
          <SizeFieldRow key={field} field={field} />
        ))}
      </ScrollView>
    </FilterSheet>
  );
}

const styles = StyleSheet.create({ rows: { padding: 16 } });
