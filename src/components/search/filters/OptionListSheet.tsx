import { StyleSheet } from 'react-native';
import type { FilterItem } from '@/api/records/discover';
import { useSelectSearchFilter } from '@/hooks/search/filterOptions';
import { useSetMultipleFilters } from '@/hooks/search/filters';
import { type ItemFilterKey, keyExtractor } from '@/state/search/filterKeys';
import { List, type ListProps } from '@/ui/List/List';
import { FilterSheet } from './FilterSheet';

type Props = Pick<ListProps<FilterItem>, 'renderItem'> & {
  type: ItemFilterKey;
  title: string;
  /** The filters that "Reset" empties besides the sheet's own. */
  alsoResets?: readonly ItemFilterKey[];
};

/** Lists the options of one filter, which the sheet that led here has fetched. */
export function OptionListSheet({ type, title, renderItem, alsoResets = [] }: Props) {
  const setFilters = useSetMultipleFilters();
  const reset = () => setFilters(Object.fromEntries([type, ...alsoResets].map(key => [key, []])));
  return (
    <FilterSheet title={title} onReset={reset}>
      <List
        data={useSelectSearchFilter(type)}
        renderItem={renderItem}
        keyExtractor={keyExtractor}
        contentContainerStyle={styles.list}
      />
    </FilterSheet>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 16, paddingHorizontal: 16 } });
