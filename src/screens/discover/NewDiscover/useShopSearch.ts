import { useEffect, useMemo } from 'react';
import { useDispatch } from 'react-redux';
import type { DiscoverQuery } from '@/api/records/discover';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import type { SearchSlice } from '@/state/discover/createSearchSlice';
import { getGroupKey, mergeTabFiltersWithUserFilters } from '@/state/discover/query';
import { shop } from '@/state/discover/shop';
import { shopTabs } from '@/state/discover/shopTabs';
import { filters } from '@/state/search/filters';

/** Milliseconds without a change of the filters after which a list sends its request. */
const SEARCH_THROTTLE_TIME = 250;

export const useShopPreferences = () =>
  useAppSelector(state => filters.selectors.selectShopPreferences(state));

export const useChosenTab = () =>
  useAppSelector(state => shopTabs.selectors.selectItem(state, shop.selectors.selectTab(state)));

/** The query of the chosen tab with the customer's choices. It stays one object until those change. */
export const useShopTabAndPreferencesFilters = (): DiscoverQuery => {
  const ofTab = useChosenTab()?.filters;
  const chosen = useAppSelector(state => filters.selectors.selectFilters(state));
  const isSearchable = useAppSelector(shopTabs.selectors.selectIsCategorySearchableTabChosen);
  const preferences = useShopPreferences();
  return useMemo(
    () => ({
      ...mergeTabFiltersWithUserFilters(ofTab ?? {}, chosen, isSearchable),
      ...preferences,
    }),
    [ofTab, chosen, isSearchable, preferences],
  );
};

type Search = {
  creators: Pick<SearchSlice['creators'], 'fetch' | 'fetchMore'>;
  selectors: Pick<
    SearchSlice['selectors'],
    | 'selectItems'
    | 'selectIsUnfetched'
    | 'selectItemLoading'
    | 'selectIsMoreLoading'
    | 'selectCanFetchMore'
    | 'selectNextPage'
  >;
};

/** The results of a query, asked for once it has stopped changing. Earlier ones show meanwhile. */
export const useShopSearchFetching = ({ creators, selectors }: Search, query: DiscoverQuery) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const groupKey = getGroupKey(query);
  const fetchSoon = useDebounceCallback(
    (data: DiscoverQuery) => dispatch(creators.fetch({ data })),
    [],
    SEARCH_THROTTLE_TIME,
    false,
  );
  useEffect(() => fetchSoon(query), [fetchSoon, query]);
  const isUnfetched = useSelectorFor(selectors.selectIsUnfetched, groupKey);
  // Signing in drops a guest's results from under a list that stays.
  useOnChange(isUnfetched, () => isUnfetched && fetchSoon(query));

  const isFetching = useAppSelector(state => !!selectors.selectItemLoading(state, groupKey));
  useTryAgain(isUnfetched && !isFetching, () => fetchSoon(query));

  const fetchMoreSoon = useDebounceCallback(
    (data: DiscoverQuery) => {
      // Read after the delay: by then a first page may be on its way, or have replaced the list.
      const key = getGroupKey(data);
      if (selectors.selectCanFetchMore(getState(), key)) {
        const page = selectors.selectNextPage(getState(), key);
        dispatch(creators.fetchMore({ data: { page, ...data } }));
      }
    },
    [],
    SEARCH_THROTTLE_TIME,
    false,
  );

  const data = useSelectorFor(selectors.selectItems, groupKey);
  return {
    groupKey,
    data,
    /** There is nothing to show yet, and an answer is still to come. */
    isLoading: data.length === 0 && (isUnfetched || isFetching),
    isLoadingMore: useAppSelector(state => !!selectors.selectIsMoreLoading(state, groupKey)),
    onEndReached: () => {
      if (selectors.selectCanFetchMore(getState(), groupKey)) {
        fetchMoreSoon(query);
      }
    },
  };
};
