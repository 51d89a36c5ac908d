import type { DiscoverQuery } from '@/api/records/discover';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { filters } from '@/state/discover/filters';
import { shop } from '@/state/discover/shop';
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
  return {
    ids: useAppSelector(selectors.selectItems),
    /** Also while a further page loads. */
    isLoading: !!useAppSelector(selectors.selectLoading),
    isLoadingMore: !!useAppSelector(selectors.selectLoadingMore),
    fetchFirstPage: useEvent(() => fetch(getRequest(1))),
    fetchNextPage: useEvent(() => {
      if (selectors.selectCanFetchMore(getState())) {
        fetchMore(getRequest(selectors.selectNextPage(getState())));
      }
    }),
  };
};
