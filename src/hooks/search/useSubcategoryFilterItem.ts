import { useContext } from 'react';
import type { FilterItem } from '@/api/records/discover';
import { useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { getIsAvailable } from '@/state/discover/filterKeys';
import { filters } from '@/state/discover/filters';
import { searchFilters } from '@/state/search/searchFilters';
import { OptionsGroupContext } from './filterOptions';
import { useCollectionId, useFilterItem, useSetMultipleFilters } from './filters';

const { selectFilter } = filters.selectors;

/** One category. A press makes its department the only one chosen, and drops the subcategories. */
export const useSubcategoryFilterItem = (item: FilterItem) => {
  const listId = useCollectionId();
  const group = useContext(OptionsGroupContext);
  const getState = useGetState();
  const setFilters = useSetMultipleFilters();
  const option = useFilterItem('subCategory', item);
  const onPress = useEvent(() => {
    const state = getState();
    const isParent = ({ value }: FilterItem) => value === item.parent;
    const chosenParent = selectFilter(state, listId, 'category').find(isParent);
    const parent =
      searchFilters.selectors.selectCategory(state, group).find(isParent) ?? chosenParent;
    const chosen = selectFilter(state, listId, 'subCategory');
    setFilters({
      subCategory: option.isSelected
        ? chosen.filter(({ value }) => value !== item.value)
        : [...(chosenParent ? chosen : []), item],
      category: parent ? [parent] : [],
      subCategory2: [],
    });
  });
  return { ...option, isAvailable: getIsAvailable(item.count), onPress };
};
