import { memo, useMemo } from 'react';
import { PostCard } from '@/components/posts/PostCard/PostCard';
import { ITEM_SOURCE, SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { useAppSelector } from '@/hooks/core/store';
import { feed } from '@/state/feed/feed';

/** A look in the Feed: what is put into the cart from here came from both. */
export const FeedPostPage = memo(({ postId }: { postId: string }) => {
  const feedId = useAppSelector(feed.selectors.selectFeedId);
  const kind = useAppSelector(feed.selectors.selectFeedKind);
  const version = useAppSelector(feed.selectors.selectFeedVersion);
  const source = useMemo(
    () => [
      { sourceId: postId, sourceType: ITEM_SOURCE.POST },
      { sourceId: feedId, sourceType: ITEM_SOURCE.FEED, sourceMeta: { kind, version } },
    ],
    [postId, feedId, kind, version],
  );
  return (
    <SourceContextProvider value={source}>
      <PostCard postId={postId} />
    </SourceContextProvider>
  );
});
