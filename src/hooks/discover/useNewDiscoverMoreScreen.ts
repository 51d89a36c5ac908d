import { useMemo, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { useNavigationParam, useOnFocus } from '@/hooks/core/navigation';
import { useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { useCollectionId } from '@/hooks/search/filters';
import { getGroupKey, getPageRequest, getQueryOfGroupKey } from '@/state/discover/query';
import { SEARCHES, type SearchType } from '@/state/discover/searches';
import { filters } from '@/state/search/filters';

/** The search that the screen was opened on. An opener may name it by its key alone, or not at all. */
export const useRouteQuery = () => {
  const query = useNavigationParam('DiscoverMorePosts', 'query');
  const groupKey = useNavigationParam('DiscoverMorePosts', 'groupKey') ?? '';
  return useMemo(() => query ?? getQueryOfGroupKey(groupKey), [query, groupKey]);
};

/**
 * The whole list behind a row, narrowed by the filters of `filterListId`. It asks for the first page
 * whenever the screen comes to the front with no more than that, or, with `onlyIfUnfetched`, only when
 * it has none.
 */
export const useNewDiscoverMoreScreen = (
  type: Exclude<SearchType, 'user' | 'liveFittingRoomGroup'>,
  onlyIfUnfetched = false,
  filterListId?: string,
) => {
  const { creators, selectors } = SEARCHES[type];
  const getState = useGetState();
  const dispatch = useDispatch();
  const routeQuery = useRouteQuery();
  const listId = useCollectionId(filterListId);
  const chosen = useSelectorFor(filters.selectors.selectFilledFilters, listId);
  const query = useMemo(() => ({ ...routeQuery, ...chosen }), [routeQuery, chosen]);
  const groupKey = getGroupKey(query);

  const fetchedKey = useRef<string>(undefined);
  const load = () => {
    const state = getState();
    const firstPage = selectors.selectStartPagination(state, groupKey);
    // The first page replaces the whole list. Who comes back from an item would lose their place.
    const isBackInList =
      fetchedKey.current === groupKey &&
      selectors.selectItemsLength(state, groupKey) > firstPage.limit;
    fetchedKey.current = groupKey;
    if (onlyIfUnfetched ? selectors.selectIsUnfetched(state, groupKey) : !isBackInList) {
      dispatch(creators.fetch({ data: getPageRequest(firstPage, query) }));
    }
  };
  useOnFocus(load, [groupKey]);
  useTryAgain(useSelectorFor(selectors.selectItemHasFailedToLoad, groupKey), load);

  const onEndReached = useEvent(() => {
    const state = getState();
    if (selectors.selectCanFetchMore(state, groupKey)) {
      const data = getPageRequest(selectors.selectNextPagination(state, groupKey), query);
      dispatch(creators.fetchMore({ data }));
    }
  });

  return {
    title: useNavigationParam('DiscoverMorePosts', 'label') ?? '',
    data: useSelectorFor(selectors.selectItems, groupKey),
    isAwaited: useSelectorFor(selectors.selectIsUnfetched, groupKey),
    isLoading: useAppSelector(state => !!selectors.selectLoading(state, groupKey)),
    isMoreLoading: useAppSelector(state => !!selectors.selectIsMoreLoading(state, groupKey)),
    hasNextPage: useAppSelector(state => !!selectors.selectHasNextPage(state, groupKey)),
    onEndReached,
    groupKey,
    query,
  };
};
