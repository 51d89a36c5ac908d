import { PostDeck } from '@/components/posts/PostDeck/PostDeck';
import { useNewDiscoverMoreScreen } from '@/hooks/discover/useNewDiscoverMoreScreen';
import { useFetchMoreEffect } from '@/hooks/feed/useFetchMoreEffect';
import { useDeckPages } from '@/hooks/posts/useDeckPages';
import { usePopulatePosts } from '@/hooks/posts/usePopulatePosts';
import { usePostDeck } from '@/hooks/posts/usePostDeck';
import { usePostLoadedTracking } from '@/hooks/posts/usePostLoadedTracking';
import { FEED_ACCESS_KEYS } from '@/platform/analytics/eventValues';
import { _postsType } from '@/state/discover/constants';

/** The posts of the search that the tapped tile belongs to. */
export default function ShopPostPreview() {
  const { data, hasNextPage, isLoading, onEndReached } = useNewDiscoverMoreScreen(_postsType, true);
  const pages = useDeckPages(data, isLoading);
  const deck = usePostDeck(pages, FEED_ACCESS_KEYS.discoverTrending, data[0]);
  usePopulatePosts(pages);
  usePostLoadedTracking(deck.postId);
  useFetchMoreEffect({
    isLastPage: !hasNextPage,
    isLoading,
    dataLength: data.length,
    position: deck.position,
    fetchMore: onEndReached,
  });
  return <PostDeck deck={deck} />;
}
