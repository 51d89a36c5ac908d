import { LiveDeck } from '@/components/live/LiveDeck/LiveDeck';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { getPageRequest, getQueryOfGroupKey } from '@/state/discover/query';
import { liveSearch } from '@/state/live/liveSearches';

const { selectors } = liveSearch;

/** The shows that a slider or a search has loaded, as a deck. */
export default function LiveSearchPreview() {
  const key = useNavigationParam('LiveSearchPreview', 'shopGroupKey') ?? '';
  const fetchMore = useAction(liveSearch.creators.fetchMore);
  const pagination = useAppSelector(state => selectors.selectNextPagination(state, key));
  return (
    <LiveDeck
      data={useAppSelector(state => selectors.selectItems(state, key))}
      hasNextPage={useAppSelector(state => selectors.selectHasNextPage(state, key))}
      isLoading={useAppSelector(state => selectors.selectLoading(state, key))}
      fetchMore={() => fetchMore({ data: getPageRequest(pagination, getQueryOfGroupKey(key)) })}
    />
  );
}
