import { Keyboard } from 'react-native';
import type { FilterItem } from '@/api/records/discover';
import { useNavigation, useRouteName, useRouteParams } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useCurrentRouteName } from '@/routes/service';
import { getIsAvailable, type ItemFilterKey, PRODUCTS } from '@/state/search/filterKeys';
import type { Choices, ListId } from '@/state/search/filterSelectors';
import { filters } from '@/state/search/filters';

const { creators, selectors } = filters;

/** The `type` in requests for filter options. */
export const useFilterType = () => PRODUCTS;

/** The list whose filters are meant: the given one, else the route's, else the Shop tab's. */
export const useCollectionId = (collectionId?: ListId) => {
  const ofRoute = useRouteParams()?.collectionId;
  return collectionId || (typeof ofRoute === 'string' && ofRoute) || PRODUCTS;
};

export const useFilter = (key: ItemFilterKey, collectionId?: ListId) => {
  const listId = useCollectionId(collectionId);
  return useAppSelector(state => selectors.selectFilter(state, listId, key));
};

export const useFilterJoinedText = (key: ItemFilterKey, collectionId?: ListId) => {
  const listId = useCollectionId(collectionId);
  return useAppSelector(state => selectors.selectFilterJoinedText(state, listId, key));
};

export const useSetFilter = (key: ItemFilterKey, collectionId?: ListId) => {
  const listId = useCollectionId(collectionId);
  const setFilter = useAction(creators.setFilter);
  return useEvent((value: readonly FilterItem[] | undefined) =>
    setFilter({ path: [listId, key], value }),
  );
};

/** Replaces the filters that are named, and keeps the others. */
export const useSetMultipleFilters = (collectionId?: ListId) => {
  const listId = useCollectionId(collectionId);
  const setFilter = useAction(creators.setFilter);
  return useEvent((value: Choices) => setFilter({ path: [listId], value, merge: true }));
};

/** Drops every choice of a list, gender and sort included. One filter is emptied by `useSetFilter`. */
export const useResetFilters = (collectionId?: ListId) => {
  const listId = useCollectionId(collectionId);
  const setFilter = useAction(creators.setFilter);
  return useEvent(() => setFilter({ path: [listId], value: {} }));
};

/** One option of a filter. Once chosen it stays available, so that it can be taken back. */
export const useFilterItem = (
  filterType: ItemFilterKey,
  item: FilterItem,
  collectionId?: ListId,
  singleSelect?: boolean,
) => {
  const listId = useCollectionId(collectionId);
  const isSelected = useAppSelector(state =>
    selectors.selectIsItemSelected(state, listId, filterType, item),
  );
  const toggle = useAction(creators.toggleFilterItem);
  const onPress = useEvent(() => toggle({ collectionId: listId, filterType, item, singleSelect }));
  const { label, value, count } = item;
  const isAvailable = isSelected || getIsAvailable(count);
  return { label, value, count, isSelected, isAvailable, onPress };
};

/** Opens a filter sheet for a list, and tells it where it was opened. */
export const useNavigateToFilters = (
  collectionId?: ListId,
  params?: { brandId?: string },
  route: 'Filters' | 'BrandCategoryFilters' = 'Filters',
) => {
  const { navigate } = useNavigation();
  const listId = useCollectionId(collectionId);
  const focusedRoute = useCurrentRouteName();
  const ownRoute = useRouteName();
  return useEvent(() => {
    Keyboard.dismiss();
    navigate(route, { sourceRouteName: focusedRoute ?? ownRoute, ...params, collectionId: listId });
  });
};
