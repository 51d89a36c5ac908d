import { memo, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { ProductThumbnail } from '@/components/posts/PostCard/ProductSection/ProductThumbnail';
import { screenWidth } from '@/config/screen';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { usePreviewPostId, useSetPreviewPost } from '@/hooks/posts/previewPost';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { tick } from '@/platform/haptics';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';

/** A thumbnail's diameter. */
export const ITEM_SIZE = 48;
/** A thumbnail's slot in the strip. */
const ITEM_SIZE_WITH_MARGIN = ITEM_SIZE + 16;
/** Width of the ring that tells how much of a video was watched. */
export const PROGRESS_WIDTH = 2;

/** The item that a post reviews, as its page and its size picker are opened with it. */
export const useReviewItem = (postId: string | undefined) => {
  const productId = useSelectorFor(post.selectors.selectProduct, postId);
  return {
    postId,
    productId,
    sizelessSku: useSelectorFor(productSize.selectors.selectSizelessSku, productId),
    context: TRACKING_CONTEXT.REVIEW,
    source: useCartSource(),
  };
};

type Props = { postId: string; isActive: boolean };

const { selectors } = productSize;

/** A tap shows its post, and once that is shown, its product. */
const ReviewItemThumbnail = memo(({ postId, isActive }: Props) => {
  const { navigate } = useNavigation();
  const show = useSetPreviewPost();
  const item = useReviewItem(postId);
  const { productId } = item;
  const press = () => {
    if (!isActive) {
      track(ACTION_NAMES.REVIEW_ITEM_SWITCHED, { itemId: productId });
      show(postId);
    } else if (productId) {
      navigate('Product', item);
    }
  };
  return (
    <View style={styles.slot}>
      <ProductThumbnail
        url={useSelectorFor(selectors.selectImage, productId) ?? ''}
        blurHash={useSelectorFor(selectors.selectBlurHash, productId)}
        accessibilityLabel={useSelectorFor(selectors.selectDescription, productId)}
        progressKey={postId}
        size={ITEM_SIZE}
        progressWidth={PROGRESS_WIDTH}
        active={isActive}
        onPress={press}
      />
    </View>
  );
});

/** A thumbnail for each post. The one in the ring and the deck's page follow each other. */
export function ReviewItemsCarousel({ posts }: { posts: readonly string[] }) {
  const shownId = usePreviewPostId();
  const show = useSetPreviewPost();
  const activeIndex = Math.max(0, posts.indexOf(shownId ?? ''));

  const strip = useRef<ScrollViewInstance>(null);
  const centred = useRef(0);
  /** The index to which the app itself scrolls. The thumbnails that it passes are not chosen. */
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
    <>
      <View style={styles.ring} />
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
    </>
  );
}

const styles = StyleSheet.create({
  strip: { width: screenWidth },
  content: { paddingHorizontal: (screenWidth - ITEM_SIZE_WITH_MARGIN) / 2 },
  ring: {
    position: 'absolute',
    top: 0,
    width: ITEM_SIZE_WITH_MARGIN,
    height: ITEM_SIZE_WITH_MARGIN,
    borderRadius: ITEM_SIZE_WITH_MARGIN / 2,
    borderWidth: 3,
    borderColor: COLORS.white,
    backgroundColor: COLORS.recordWhiteBackground,
  },
  slot: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ITEM_SIZE_WITH_MARGIN,
    height: ITEM_SIZE + PROGRESS_WIDTH,
  },
});
