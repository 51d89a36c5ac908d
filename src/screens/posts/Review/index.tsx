import { StyleSheet, View } from 'react-native';
import { CreditsCounter } from '@/components/credits/CreditsCounter/CreditsCounter';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useReviewViewedTracking } from '@/hooks/posts/videoTracking';
import { review } from '@/state/posts/review';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { AbsoluteLoaderRing } from '@/ui/LoaderRing/LoaderRing';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { ReviewActiveRing, ReviewBottomPanel } from './ReviewBottomPanel';
import { ReviewItemsCarousel } from './ReviewItemsCarousel';
import { ReviewPostSwiper } from './ReviewPostSwiper';
import { ReviewRequestSimilar } from './ReviewRequestSimilar';

const WhiteBackButton = () => <BackButton fill={COLORS.white} />;

function ReviewView({ posts, isUnfetched }: { posts: readonly string[]; isUnfetched: boolean }) {
  const hasPosts = posts.length > 0;
  return (
    <View style={styles.screen}>
      <ScreenHeader headerTransparent headerLeft={WhiteBackButton} headerRight={CreditsCounter}>
        <ReviewPostSwiper posts={posts} />
        {hasPosts && <ReviewRequestSimilar />}
        <ReviewBottomPanel isLowered={isUnfetched}>
          {hasPosts && <ReviewActiveRing />}
          {hasPosts && <ReviewItemsCarousel posts={posts} />}
        </ReviewBottomPanel>
        <AbsoluteLoaderRing isLoading={isUnfetched} />
      </ScreenHeader>
    </View>
  );
}

/** A customer's videos about one box as a deck, over a strip of the items that they show. */
export default function Review() {
  const reviewId = useNavigationParam('Review', 'reviewId') ?? '';
  const fetch = useAction(review.creators.fetch);
  useMountEffect(() => {
    fetch({ data: { reviewId } });
  });
  useReviewViewedTracking(reviewId);
  return (
    <ReviewView
      posts={useSelectorFor(review.selectors.selectPosts, reviewId)}
      isUnfetched={useSelectorFor(review.selectors.selectIsUnfetched, reviewId)}
    />
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.black } });
