import type { DiscoverQuery } from '@/api/records/discover';
import { usePostTileTracking } from '@/components/posts/PostsGrid/usePostTileTracking';
import { PostTile, type PostTileProps } from '@/components/posts/PostTile/PostTile';
import { shopSource } from '@/hooks/catalogue/cartSource';
import { useNavigation, useRabbitHoleKey } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';

type Props = Pick<
  PostTileProps,
  'postId' | 'style' | 'showVoteResult' | 'horizontal' | 'hideDiscover'
> & {
  groupKey: string;
  query?: DiscoverQuery;
  /** Where the tile stands, for analytics. By default the route tells it. */
  context?: string;
};

/** A tile that opens its look among those of the same search, and its author after a long press. */
export function ShopPostTile({ postId, groupKey, query, context, ...look }: Props) {
  const { navigate } = useNavigation();
  const key = useRabbitHoleKey();
  const { onPressContext, openAuthor } = usePostTileTracking(postId);
  const open = useDebounceCallback(() =>
    navigate({
      routeName: 'ShopPostPreview',
      params: { postId, context: context ?? onPressContext, groupKey, query, source: shopSource },
      key,
    }),
  );
  return <PostTile {...look} postId={postId} onPress={open} onLongPress={openAuthor} />;
}
