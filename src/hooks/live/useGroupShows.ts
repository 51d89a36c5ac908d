import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { liveByGroupSearch } from '@/state/live/liveByGroupSearch';

const { selectors, creators } = liveByGroupSearch;

/** The shows of a live group that are loaded, and the way to the next page. */
export const useGroupShows = (liveGroupId: string) => {
  const getState = useGetState();
  const fetchPage = useAction(creators.fetchMore);
  const fetchMore = useEvent(() => {
    const state = getState();
    if (selectors.selectCanFetchMore(state, liveGroupId)) {
      const nextPageParams = selectors.selectNextPageParams(state, liveGroupId);
      fetchPage({ data: { liveGroupId, nextPageParams } });
    }
  });
  return {
    data: useAppSelector(state => selectors.selectItems(state, liveGroupId)),
    hasNextPage: useAppSelector(state => selectors.selectHasNextPage(state, liveGroupId)),
    isLoading: useAppSelector(state => selectors.selectLoading(state, liveGroupId)),
    fetchMore,
  };
};
