import type { DiscoverQuery } from '@/api/records/discover';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { getGroupKey } from '@/state/discover/query';
import { shop } from '@/state/discover/shop';
import { filters } from '@/state/search/filters';
import type { SearchBoxSlice } from '@/state/search/searchBox';

/** What the search box looks for: its text, among what is for the Shop's gender. */
export const useSearchQuery = () => ({
  query: useAppSelector(shop.selectors.selectSearchValue),
  gender: useAppSelector(state => filters.selectors.selectFiltersGender(state)),
});

/** All results of one type, and the requests for their pages. */
export const useSearchResults = ({ creators, selectors }: SearchBoxSlice, query: DiscoverQuery) => {
  const getState = useGetState();
  const fetch = useAction(creators.fetch);
  const fetchMore = useAction(creators.fetchMore);
  const getRequest = (page: number) => ({
    data: { ...query, page, limit: selectors.selectLimit(getState()) },
  });
  const ids = useAppSelector(selectors.selectItems);
  const isLoading = !!useAppSelector(selectors.selectLoading);
  const hasFailed = !!useAppSelector(selectors.selectError) && !isLoading && ids.length === 0;
  const fetchFirstPage = useEvent(() => fetch(getRequest(1)));
  useTryAgain(hasFailed, fetchFirstPage);
  return {
    ids,
    groupKey: getGroupKey(query),
    /** Also while a further page loads, and until a first page that failed is there. */
    isLoading: isLoading || hasFailed,
    isLoadingMore: !!useAppSelector(selectors.selectLoadingMore),
    fetchFirstPage,
    fetchNextPage: useEvent(() => {
      if (selectors.selectCanFetchMore(getState())) {
        fetchMore(getRequest(selectors.selectNextPage(getState())));
      }
    }),
  };
};
