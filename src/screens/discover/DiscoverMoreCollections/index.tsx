import { COLLECTION_ITEM_HEIGHT } from '@/components/discover/Section/sizes';
import { SeeAllScreen } from '@/components/discover/SeeAll/SeeAllScreen';
import { TileGrid } from '@/components/discover/SeeAll/TileGrid';
import { CollectionTile } from '@/components/discover/tiles/coverTiles';
import { useNewDiscoverMoreScreen } from '@/hooks/discover/useNewDiscoverMoreScreen';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { _collectionType } from '@/state/discover/constants';

const renderCollection = ({ item }: { item: string }) => (
  <CollectionTile collectionId={item} context={TRACKING_CONTEXT.DISCOVER_CATEGORIES} />
);

export default function NewDiscoverMoreCollections() {
  const { title, data, isAwaited } = useNewDiscoverMoreScreen(_collectionType);
  return (
    <SeeAllScreen title={title}>
      <TileGrid
        data={data}
        renderItem={renderCollection}
        tileHeight={COLLECTION_ITEM_HEIGHT}
        isLoading={isAwaited}
      />
    </SeeAllScreen>
  );
}
