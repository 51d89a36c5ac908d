import { LiveShowsGrid } from '@/components/discover/LiveShowsGrid/LiveShowsGrid';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { useGroupShows } from '@/hooks/live/useGroupShows';
import { liveByGroupSearch } from '@/state/live/liveByGroupSearch';
import { liveGroup } from '@/state/live/liveGroup';

/** The shows of one live group as a grid. */
export default function LiveByGroupSearch() {
  const liveGroupId = useNavigationParam('LiveByGroupSearch', 'liveGroupId') ?? '';
  const fetch = useAction(liveByGroupSearch.creators.fetch);
  const { selectItemHasFailedToLoad, selectLoadingMore } = liveByGroupSearch.selectors;
  const hasFailed = useSelectorFor(selectItemHasFailedToLoad, liveGroupId);
  useLoad(() => fetch({ data: { liveGroupId } }), [liveGroupId], hasFailed);
  const { data, isLoading, fetchMore } = useGroupShows(liveGroupId);
  return (
    <LiveShowsGrid
      data={data}
      title={useSelectorFor(liveGroup.selectors.selectName, liveGroupId)}
      isLoading={isLoading || hasFailed}
      isMoreLoading={useSelectorFor(selectLoadingMore, liveGroupId)}
      liveGroupId={liveGroupId}
      onEndReached={fetchMore}
    />
  );
}
