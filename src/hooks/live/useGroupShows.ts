import { useAction, useGetState, useSelectorFor } from '@/hooks/core/store';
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
    data: useSelectorFor(selectors.selectItems, liveGroupId),
    hasNextPage: useSelectorFor(selectors.selectHasNextPage, liveGroupId),
    isLoading: useSelectorFor(selectors.selectLoading, liveGroupId),
    fetchMore,
  };
};
