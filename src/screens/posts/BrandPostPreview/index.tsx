import { PostDeck } from '@/components/posts/PostDeck/PostDeck';
import { useNavigationParam } from '@/hooks/core/navigation';
import { usePopulatePosts } from '@/hooks/posts/usePopulatePosts';
import { usePostDeck } from '@/hooks/posts/usePostDeck';
import { usePostLoadedTracking } from '@/hooks/posts/usePostLoadedTracking';
import { FEED_ACCESS_KEYS } from '@/platform/analytics/eventValues';

const NO_POSTS: readonly string[] = [];

/** The sample posts of a brand's card. */
export default function BrandPostPreview() {
  const data = useNavigationParam('BrandPostPreview', 'data') ?? NO_POSTS;
  const deck = usePostDeck(data, FEED_ACCESS_KEYS.brandPosts, data[0]);
  usePopulatePosts(data);
  usePostLoadedTracking(deck.postId);
  return <PostDeck deck={deck} />;
}
