import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useCanShowFilters } from '@/hooks/discover/chips';
import { useCollectionId } from '@/hooks/search/filters';
import {
  EMPTY_SIZES,
  REGULAR_FIELDS,
  REGULAR_FIELDS_WITHOUT_CATEGORIES,
} from '@/state/search/filterKeys';
import type { FilterChip as Chip, Choices } from '@/state/search/filterSelectors';
import { filters } from '@/state/search/filters';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { FilterChip } from './FilterChip';

const { creators, selectors } = filters;

/** The filters that are emptied when a chip of this type is closed. */
const EMPTIED: Partial<Record<Chip['type'], Choices>> = {
  size: EMPTY_SIZES,
  sort: { sort: [] },
  category: { subCategory: [], subCategory2: [] },
};

type Props = {
  /** The list whose choices show. Without it the route's, else the Shop tab's. */
  collectionId?: string;
  hideCategories?: boolean;
  /** Otherwise the row shows only with chips, while the Shop's tab lists looks or products. */
  forceVisible?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** The chosen filters of a list, as a row of chips that can each be closed. */
export function FiltersSlider({
  collectionId,
  hideCategories,
  forceVisible,
  contentContainerStyle,
}: Props) {
  const listId = useCollectionId(collectionId);
  const fields = hideCategories ? REGULAR_FIELDS_WITHOUT_CATEGORIES : REGULAR_FIELDS;
  const chips = useAppSelector(state => selectors.selectFiltersForSlider(state, listId, fields));
  const canShow = useCanShowFilters();
  const setFilter = useAction(creators.setFilter);
  const toggle = useAction(creators.toggleFilterItem);
  if (!forceVisible && !(canShow && chips.length > 0)) {
    return null;
  }

  const remove = (chip: Chip) => {
    const value = EMPTIED[chip.type];
    if (value) {
      setFilter({ path: [listId], value, merge: true });
    }
    if ('property' in chip) {
      toggle({ collectionId: listId, filterType: chip.type, item: chip.property });
    }
  };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    >
      {chips.map(chip => (
        <FilterChip
          key={'property' in chip ? `${chip.type} ${chip.property.value}` : chip.type}
          text={'property' in chip ? chip.property.label : chip.label}
          onRemove={() => remove(chip)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0, alignSelf: 'stretch' },
  content: { alignItems: 'center', paddingHorizontal: 12, paddingBottom: 8 },
});
