import type { FilterItem } from '@/api/records/discover';
import { useEvent } from '@/hooks/core/useEvent';
import { useFilterItem, useSetMultipleFilters } from '@/hooks/search/filters';
import { useSubcategoryFilterItem } from '@/hooks/search/useSubcategoryFilterItem';
import type { ItemFilterKey } from '@/state/discover/filterKeys';
import { FilterOptionTile } from './FilterOptionTile';

type Props = { item: FilterItem };

/** A press chooses the option or takes it back. Only one sort is chosen at a time. */
export function OptionTile({ type, item }: Props & { type: ItemFilterKey }) {
  return <FilterOptionTile {...useFilterItem(type, item, undefined, type === 'sort')} />;
}

export function CategoryOptionTile({ item }: Props) {
  const option = useFilterItem('category', item);
  const setFilters = useSetMultipleFilters();
  const onPress = useEvent(() => {
    setFilters({ subCategory: [], subCategory2: [] });
    option.onPress();
  });
  return <FilterOptionTile {...option} onPress={onPress} />;
}

export function SubCategoryOptionTile({ item }: Props) {
  return <FilterOptionTile {...useSubcategoryFilterItem(item)} />;
}
