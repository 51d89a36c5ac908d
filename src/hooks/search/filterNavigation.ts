import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { getCurrentRoute } from '@/routes/service';
import { shop } from '@/state/discover/shop';
import { shopTabs } from '@/state/discover/shopTabs';
import type { SizeField } from '@/state/search/filterKeys';
import { filters } from '@/state/search/filters';
import { useIsFromBrand } from './filterOptions';
import { useCollectionId } from './filters';

/** The Shop's tab that lists products of every department. */
const BEST_SELLERS = 'Best Sellers';

export type FilterRoute =
  | 'FiltersBrands'
  | 'FiltersCategories'
  | 'FiltersColors'
  | 'FiltersSizeChoose'
  | 'FiltersSizes'
  | 'FiltersSkinConcerns'
  | 'FiltersSubCategories2'
  | 'NewDiscover';

/** What each filter sheet passes on: where the first one was opened, and whose choices they edit. */
const useSheetParams = () => ({
  sourceRouteName: useNavigationParam('Filters', 'sourceRouteName'),
  collectionId: useCollectionId(),
});

export const useFilterNavigation = (route: FilterRoute, params?: { field: SizeField }) => {
  const { navigate } = useNavigation();
  const passedOn = useSheetParams();
  return useEvent(() => navigate(route, { ...params, ...passedOn }));
};

/** Shows the results in the Shop: on a department's own tab, if nothing narrower is chosen. */
const useNavigateToShopResults = () => {
  const listId = useCollectionId();
  const getState = useGetState();
  const setTab = useAction(shop.creators.setTab);
  const openShop = useFilterNavigation('NewDiscover');
  return useEvent(() => {
    const state = getState();
    const category = filters.selectors.selectChosenSingleCategoryValue(state, listId);
    const hasOwnTab =
      category !== null &&
      filters.selectors.selectHasOnlySingleCategorySelectedAndNoOthersFilters(state, listId) &&
      shopTabs.selectors.selectTabCategories(state).includes(category);
    setTab({ value: hasOwnTab ? category : BEST_SELLERS });
    openShop();
  });
};

const useReturnToBrand = () => {
  const { navigate, getState } = useNavigation();
  const passedOn = useSheetParams();
  return useEvent(() => {
    // The page's parameters hold its route key: without that, a second copy of the page would open.
    const below = getCurrentRoute(getState()?.routes[0]?.state);
    const kept = below?.name === 'Brand' ? below.params : undefined;
    navigate('Brand', { ...kept, brandId: passedOn.collectionId, ...passedOn });
  });
};

/** Leaves all filter sheets for the list that they narrowed. */
export const useViewFiltersResults = () => {
  const showShop = useNavigateToShopResults();
  const showBrand = useReturnToBrand();
  return useIsFromBrand() ? showBrand : showShop;
};
