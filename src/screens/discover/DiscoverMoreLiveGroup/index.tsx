import { LIVE_GROUP_ITEM_HEIGHT } from '@/components/discover/Section/sizes';
import { SeeAllScreen } from '@/components/discover/SeeAll/SeeAllScreen';
import { TileGrid } from '@/components/discover/SeeAll/TileGrid';
import { LiveGroupTile } from '@/components/discover/tiles/coverTiles';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { useRouteQuery } from '@/hooks/discover/useNewDiscoverMoreScreen';
import { t } from '@/i18n/t';
import { getGroupKey } from '@/state/discover/query';
import { liveGroupSearch } from '@/state/live/liveSearches';

const { creators, selectors } = liveGroupSearch;

const renderGroup = ({ item }: { item: string }) => <LiveGroupTile liveGroupId={item} />;

/** Opens with the groups of the row that led here, then shows all as the server now has them. */
export default function NewDiscoverMoreLiveGroup() {
  const query = useRouteQuery();
  const groupKey = getGroupKey(query);
  const fetch = useAction(creators.fetch);
  const hasFailed = useSelectorFor(selectors.selectItemHasFailedToLoad, groupKey);
  const isLoading = useSelectorFor(selectors.selectPositiveItemLoading, groupKey);
  useLoad(() => fetch({ data: query }), [query], hasFailed);
  return (
    <SeeAllScreen title={t('stream.discoverLiveShows')}>
      <TileGrid
        data={useSelectorFor(selectors.selectItems, groupKey)}
        isLoading={isLoading || hasFailed}
        renderItem={renderGroup}
        tileHeight={LIVE_GROUP_ITEM_HEIGHT}
      />
    </SeeAllScreen>
  );
}
