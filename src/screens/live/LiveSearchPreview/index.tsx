import { LiveDeck } from '@/components/live/LiveDeck/LiveDeck';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { getPageRequest, getQueryOfGroupKey } from '@/state/discover/query';
import { liveSearch } from '@/state/live/liveSearches';

const { selectors } = liveSearch;

/** The shows that a slider or a search has loaded, as a deck. */
export default function LiveSearchPreview() {
  const key = useNavigationParam('LiveSearchPreview', 'shopGroupKey') ?? '';
  const fetchMore = useAction(liveSearch.creators.fetchMore);
  const pagination = useSelectorFor(selectors.selectNextPagination, key);
  return (
    <LiveDeck
      data={useSelectorFor(selectors.selectItems, key)}
      hasNextPage={useSelectorFor(selectors.selectHasNextPage, key)}
      isLoading={useSelectorFor(selectors.selectLoading, key)}
      fetchMore={() => fetchMore({ data: getPageRequest(pagination, getQueryOfGroupKey(key)) })}
    />
  );
}
