import { createContext, useContext, useRef } from 'react';
import type { DiscoverQuery, FilterItem } from '@/api/records/discover';
import { useRouteParams } from '@/hooks/core/navigation';
import { useAction, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { brand } from '@/state/catalogue/brand';
import type { AppState } from '@/state/kit';
import { type FilterKey, getIsAvailable, PRODUCTS } from '@/state/search/filterKeys';
import { filters } from '@/state/search/filters';
import { searchFilters } from '@/state/search/searchFilters';
import { useCollectionId, useFilterItem, useFilterType, useSetMultipleFilters } from './filters';

const { creators, selectors } = searchFilters;

/**
 * Where a sheet's options are filed. It is not the list whose choices the sheet edits: a brand's
 * sheets share the Shop's options, and only a see-all list has its own.
 */
export const OptionsGroupContext = createContext(PRODUCTS);

/** Selects from the options of the sheet in which the component stands. */
export const useOptions = <Result>(select: (state: AppState, group: string) => Result) => {
  const group = useContext(OptionsGroupContext);
  return useSelectorFor(select, group);
};

/** Also when they could not be loaded and are to be asked for again. */
export const useAreOptionsLoading = () =>
  useOptions(
    (state, group) =>
      !!selectors.selectItemLoading(state, group) ||
      selectors.selectItemHasFailedToLoad(state, group),
  );

/** The options of one filter that some product matches. */
export const useSelectSearchFilter = (key: FilterKey) =>
  useOptions((state, group) => selectors.selectAvailableFilter(state, group, key));

export const useIsFromBrand = () => useRouteParams()?.sourceRouteName === 'Brand';

/** The brand whose page opened the sheet. */
export const useSheetBrandId = () => {
  const brandId = useRouteParams()?.brandId;
  return typeof brandId === 'string' ? brandId : undefined;
};

/** Fetches the options that go with these choices. On a brand's page only its products count. */
export const useFetchFilters = () => {
  const type = useFilterType();
  const fetch = useAction(creators.fetch);
  const getState = useGetState();
  const isFromBrand = useIsFromBrand();
  const brandId = useSheetBrandId();
  const latest = useRef<DiscoverQuery>(undefined);
  const fetchFilters = useEvent((chosen: DiscoverQuery) => {
    latest.current = chosen;
    const name = isFromBrand ? brand.selectors.selectName(getState(), brandId) : undefined;
    fetch({ data: { type, ...chosen, ...(name && { brand: [name] }) } });
  });
  useTryAgain(useOptions(selectors.selectItemHasFailedToLoad), () => {
    if (latest.current) {
      fetchFilters(latest.current);
    }
  });
  return fetchFilters;
};

/**
 * Fetches the options as if nothing were chosen in these filters, so that the counts tell how many
 * products each alternative has.
 */
export const useFetchFiltersWithout = (keys: readonly FilterKey[]) => {
  const listId = useCollectionId();
  const getState = useGetState();
  const fetchFilters = useFetchFilters();
  return useEvent(() => {
    const chosen: DiscoverQuery = { ...filters.selectors.selectFilters(getState(), listId) };
    for (const key of keys) {
      delete chosen[key];
    }
    fetchFilters(chosen);
  });
};

/** One category. A press also chooses its department alone, and empties the subcategories. */
export const useSubcategoryFilterItem = (item: FilterItem) => {
  const listId = useCollectionId();
  const group = useContext(OptionsGroupContext);
  const getState = useGetState();
  const setFilters = useSetMultipleFilters();
  const option = useFilterItem('subCategory', item);
  const onPress = useEvent(() => {
    const state = getState();
    const isParent = ({ value }: FilterItem) => value === item.parent;
    const chosenParent = filters.selectors.selectFilter(state, listId, 'category').find(isParent);
    const parent =
      searchFilters.selectors.selectCategory(state, group).find(isParent) ?? chosenParent;
    const chosen = filters.selectors.selectFilter(state, listId, 'subCategory');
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
