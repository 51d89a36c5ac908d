import { useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
} from 'react-native';
import { screenWidth } from '@/config/screen';
import { useOnChange } from '@/hooks/core/lifecycle';
import { usePreviewPostId, useSetPreviewPost } from '@/hooks/posts/previewPost';
import { tick } from '@/platform/haptics';
import { ReviewItemThumbnail } from './ReviewItemThumbnail';
import { ITEM_SIZE_WITH_MARGIN } from './sizes';

/** A thumbnail for each post. The one in the middle and the deck's page follow each other. */
export function ReviewItemsCarousel({ posts }: { posts: readonly string[] }) {
  const shownId = usePreviewPostId();
  const show = useSetPreviewPost();
  const activeIndex = Math.max(0, posts.indexOf(shownId ?? ''));

  const strip = useRef<ScrollViewInstance>(null);
  const centred = useRef(0);
  /** Where the app is taking the strip. The thumbnails on the way are nobody's choice. */
  const destination = useRef<number>(undefined);
  const moveToActive = (animated: boolean) => {
    if (centred.current !== activeIndex || destination.current !== undefined) {
      destination.current = activeIndex;
      strip.current?.scrollTo({ x: activeIndex * ITEM_SIZE_WITH_MARGIN, animated });
    }
  };
  useOnChange(activeIndex, () => moveToActive(true));

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = Math.round(nativeEvent.contentOffset.x / ITEM_SIZE_WITH_MARGIN);
    const postId = posts[index];
    if (postId === undefined) {
      return;
    }
    if (destination.current === index) {
      destination.current = undefined;
    } else if (destination.current === undefined && index !== centred.current) {
      tick();
      show(postId);
    }
    centred.current = index;
  };

  return (
    <ScrollView
      ref={strip}
      testID="ReviewItemsCarousel"
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onContentSizeChange={() => moveToActive(false)}
      onScrollBeginDrag={() => {
        destination.current = undefined;
      }}
      onScroll={follow}
      style={styles.strip}
      contentContainerStyle={styles.content}
    >
      {posts.map((postId, index) => (
        <ReviewItemThumbnail key={postId} postId={postId} isActive={index === activeIndex} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { width: screenWidth },
  content: { paddingHorizontal: (screenWidth - ITEM_SIZE_WITH_MARGIN) / 2 },
});
