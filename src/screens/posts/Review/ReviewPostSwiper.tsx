import { useMemo } from 'react';
import { View } from 'react-native';
import { PostSwiper } from '@/components/feed/PostSwiper/PostSwiper';
import { PostPreviewItem } from '@/components/posts/PostPreviewItem/PostPreviewItem';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { usePostDeck } from '@/hooks/posts/usePostDeck';
import { FEED_ACCESS_KEYS } from '@/platform/analytics/eventValues';
import { post } from '@/state/posts/post';

const BLANK = '';

const renderPage = (id: string) =>
  id === BLANK ? <View /> : <PostPreviewItem postId={id} inReview />;

/** Until the review is here, the opened post stands at its place among blank pages. */
const usePlaceholderPages = () => {
  const postId = useNavigationParam('Review', 'postId') ?? BLANK;
  const size = useSelectorFor(post.selectors.selectReviewSize, postId);
  const index = useSelectorFor(post.selectors.selectReviewPostIndex, postId);
  return useMemo(() => {
    const blanks = Array.from({ length: size }, () => BLANK);
    return [...blanks.slice(0, index), postId, ...blanks.slice(index)];
  }, [postId, size, index]);
};

export function ReviewPostSwiper({ posts }: { posts: readonly string[] }) {
  const placeholder = usePlaceholderPages();
  const { data, position, setPosition, onSwipe } = usePostDeck(
    posts.length > 0 ? posts : placeholder,
    FEED_ACCESS_KEYS.review,
  );
  return (
    <PostSwiper
      data={data}
      position={position}
      setPosition={setPosition}
      renderItem={renderPage}
      onSwipe={swipe => {
        if (swipe.id !== BLANK) {
          onSwipe(swipe);
        }
      }}
    />
  );
}
