import { useCallback } from 'react';
import { LiveTile } from '@/components/live/LiveTile/LiveTile';
import { PostsGrid } from '@/components/posts/PostsGrid/PostsGrid';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { SeeAllFrame } from '../SeeAll/SeeAllScreen';

type Props = {
  data: readonly string[];
  title?: string;
  isLoading?: boolean;
  isMoreLoading?: boolean;
  onEndReached?: () => void;
  /** The list that a tile's show opens among: a group's, or a search's. */
  liveGroupId?: string;
  shopGroupKey?: string;
};

/** A screen of live shows in two columns. */
export function LiveShowsGrid({
  title = t('stream.liveShoppingShows'),
  isLoading,
  liveGroupId,
  shopGroupKey,
  ...list
}: Props) {
  const { bottomInset } = useLayout();
  const renderItem = useCallback(
    ({ item }: { item: string }) => <LiveTile liveId={item} {...{ liveGroupId, shopGroupKey }} />,
    [liveGroupId, shopGroupKey],
  );
  return (
    <SeeAllFrame title={title}>
      <PostsGrid
        {...list}
        arePostsLoading={isLoading}
        renderItem={renderItem}
        contentContainerStyle={{ paddingBottom: bottomInset || 16 }}
      />
    </SeeAllFrame>
  );
}
