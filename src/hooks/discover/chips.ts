import { useAppSelector } from '@/hooks/core/store';
import { useCollectionId } from '@/hooks/search/filters';
import { _postsType, _productsType } from '@/state/discover/constants';
import { shop } from '@/state/discover/shop';
import { shopTabs } from '@/state/discover/shopTabs';
import { REGULAR_FIELDS, REGULAR_FIELDS_WITHOUT_CATEGORIES } from '@/state/search/filterKeys';
import { filters } from '@/state/search/filters';

/** Whether the chosen tab of the Shop lists looks or products, which filters narrow. */
export const useCanShowFilters = () =>
  useAppSelector(state => {
    const type = shopTabs.selectors.selectChosenType(state, shop.selectors.selectTab(state));
    return type === _postsType || type === _productsType;
  });

/** Whether the Shop shows a row of chips with the chosen filters. */
export const useIsShowingDiscoverFilters = () => {
  const listId = useCollectionId();
  const hasChips = useAppSelector(state => {
    const fields = shopTabs.selectors.selectIsCategorySearchableTabChosen(state)
      ? REGULAR_FIELDS
      : REGULAR_FIELDS_WITHOUT_CATEGORIES;
    return filters.selectors.selectFiltersForSlider(state, listId, fields).length > 0;
  });
  return useCanShowFilters() && hasChips;
};
