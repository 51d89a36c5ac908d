import { type ReactNode, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';
import { CreditsCounter } from '@/components/credits/CreditsCounter/CreditsCounter';
import { PostSwiper } from '@/components/feed/PostSwiper/PostSwiper';
import { PostPreviewItem } from '@/components/posts/PostPreviewItem/PostPreviewItem';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { usePreviewPostId } from '@/hooks/posts/previewPost';
import { usePostDeck } from '@/hooks/posts/usePostDeck';
import { useReviewViewedTracking } from '@/hooks/posts/videoTracking';
import { t } from '@/i18n/t';
import { FEED_ACCESS_KEYS } from '@/platform/analytics/eventValues';
import { post } from '@/state/posts/post';
import { review } from '@/state/posts/review';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { AbsoluteLoaderRing } from '@/ui/LoaderRing/LoaderRing';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SemiBoldText } from '@/ui/Text/Text';
import {
  ITEM_SIZE,
  PROGRESS_WIDTH,
  ReviewItemsCarousel,
  useReviewItem,
} from './ReviewItemsCarousel';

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

function ReviewPostSwiper({ posts }: { posts: readonly string[] }) {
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

const WhiteBackButton = () => <BackButton fill={COLORS.white} />;

type PanelProps = { isLowered: boolean; children?: ReactNode };

function ReviewBottomPanel({ isLowered, children }: PanelProps) {
  const { bottomInset } = useLayout();
  const offset = isLowered ? bottomInset : 0;
  const rising = useAnimatedStyle(() => ({
    transform: [{ translateY: withSpring(offset, { overshootClamping: true }) }],
  }));
  return (
    <Animated.View style={[styles.panel, { bottom: bottomInset + 8 }, rising]}>
      {children}
    </Animated.View>
  );
}

const Plus = () => <Icon name="plus" size={10} color={COLORS.primary} />;

/** Opens the size picker for the item of the shown post. */
function ReviewRequestSimilar() {
  const { bottomInset } = useLayout();
  const { navigate } = useNavigation();
  const { productId, ...family } = useReviewItem(usePreviewPostId());
  if (!productId) {
    return null;
  }
  return (
    <Button
      testID={TEST_IDS.requestButton}
      type="redText"
      size="tiny"
      borderColor={COLORS.primary}
      LeftIcon={Plus}
      hitSlop={8}
      onPress={() => navigate('ProductSizeSelect', family)}
      style={[styles.button, { bottom: bottomInset + 24 + ITEM_SIZE + PROGRESS_WIDTH }]}
    >
      <SemiBoldText fontSize={10} color={COLORS.primary} style={styles.label}>
        {t('feed.requestSimilar')}
      </SemiBoldText>
    </Button>
  );
}

/** A customer's videos about one box as a deck, over a strip of the items that they show. */
export default function Review() {
  const reviewId = useNavigationParam('Review', 'reviewId') ?? '';
  const fetch = useAction(review.creators.fetch);
  const hasFailed = useSelectorFor(review.selectors.selectItemHasFailedToLoad, reviewId);
  useLoad(() => fetch({ data: { reviewId } }), [], hasFailed);
  useReviewViewedTracking(reviewId);
  const posts = useSelectorFor(review.selectors.selectPosts, reviewId);
  const isUnfetched = useSelectorFor(review.selectors.selectIsUnfetched, reviewId);
  const hasPosts = posts.length > 0;
  return (
    <View style={styles.screen}>
      <ScreenHeader headerTransparent headerLeft={WhiteBackButton} headerRight={CreditsCounter}>
        <ReviewPostSwiper posts={posts} />
        {hasPosts && <ReviewRequestSimilar />}
        <ReviewBottomPanel isLowered={isUnfetched}>
          {hasPosts && <ReviewItemsCarousel posts={posts} />}
        </ReviewBottomPanel>
        <AbsoluteLoaderRing isLoading={isUnfetched} />
      </ScreenHeader>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.black },
  panel: { position: 'absolute', left: 0, right: 0, alignItems: 'center', paddingTop: 7 },
  button: { position: 'absolute', alignSelf: 'center', width: 64, backgroundColor: COLORS.dark },
  label: { textTransform: 'uppercase' },
});
