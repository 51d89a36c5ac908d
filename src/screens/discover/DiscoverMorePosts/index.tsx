import { useCallback } from 'react';
import { SeeAllScreen } from '@/components/discover/SeeAll/SeeAllScreen';
import { ShopPostTile } from '@/components/discover/tiles/ShopPostTile';
import { PostsGrid } from '@/components/posts/PostsGrid/PostsGrid';
import { useLayout } from '@/hooks/core/layout';
import { useNewDiscoverMoreScreen } from '@/hooks/discover/useNewDiscoverMoreScreen';
import { _postsType } from '@/state/discover/constants';

export default function NewDiscoverMorePosts() {
  const { bottomInset } = useLayout();
  const { groupKey, query, ...list } = useNewDiscoverMoreScreen(_postsType);
  const renderItem = useCallback(
    ({ item }: { item: string }) => <ShopPostTile postId={item} {...{ groupKey, query }} />,
    [groupKey, query],
  );
  return (
    <SeeAllScreen title={list.title}>
      <PostsGrid
        data={list.data}
        renderItem={renderItem}
        arePostsLoading={list.isAwaited}
        isMoreLoading={list.isMoreLoading}
        onEndReached={list.onEndReached}
        contentContainerStyle={{ paddingBottom: bottomInset || 16 }}
      />
    </SeeAllScreen>
  );
}
