import { FeedTooltip } from '@/components/feed/FeedTooltip/FeedTooltip';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useTrackCreditScreenTapped } from '@/hooks/posts/useTrackCreditScreenTapped';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { tooltips } from '@/state/onboarding/tooltips';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import {
  PostCommentsButton,
  PostDiscoverMoreButton,
  PostPosterAvatar,
  PostShareButton,
} from './actions';
import { BottomActionsContainer } from './actionViews';
import { useProductSectionMargin } from './layout';
import { PostVotesFooter } from './PostVotesFooter';
import { PostProductSection } from './ProductSection/PostProductSection';
import { ProductTag } from './ProductTag';
import { PostMuteButton, PostViewsCount, TopRightColumn } from './TopRightColumn';

/** Points at the credits in the header. */
const CreditsTooltip = () => {
  const { topInset } = useLayout();
  const { navigate } = useNavigation();
  const trackTapped = useTrackCreditScreenTapped();
  const dismiss = useAction(tooltips.creators.dismissTooltip);
  return (
    <FeedTooltip
      label={t('feed.checkRewards')}
      position={{ top: 45 + topInset, right: 55 }}
      width={190}
      arrowTop
      arrowRight
      onPress={() => {
        navigate('MyCredits');
        trackTapped();
        dismiss();
      }}
    />
  );
};

export type PostOverlayProps = {
  postId: string;
  inUserProfile: boolean;
  inReview: boolean;
  productId?: string;
  goBackOnAvatar: boolean;
  isVideo: boolean;
};

/** The overlay on a post's picture or video. */
export default function PostOverlay({
  postId,
  inUserProfile,
  inReview,
  productId,
  goBackOnAvatar,
  isVideo,
}: PostOverlayProps) {
  const gradientHeight = useProductSectionMargin(inUserProfile);
  const showCreditsTooltip = useSelectorFor(
    tooltips.selectors.selectShowCreditsTooltipOnFeed,
    postId,
  );
  return (
    <>
      {isVideo ? (
        <TopRightColumn>
          <PostMuteButton postId={postId} />
          <PostViewsCount postId={postId} />
        </TopRightColumn>
      ) : (
        <ProductTag postId={postId} />
      )}
      {showCreditsTooltip && <CreditsTooltip />}
      <BottomActionsContainer>
        <PostDiscoverMoreButton postId={postId} />
        <PostCommentsButton postId={postId} />
        <PostShareButton postId={postId} />
        <PostPosterAvatar
          postId={postId}
          inUserProfile={inUserProfile}
          goBackOnAvatar={goBackOnAvatar}
        />
        {!inReview && productId && (
          <PostProductSection
            postId={postId}
            productId={productId}
            inUserProfile={inUserProfile}
            context={TRACKING_CONTEXT.POST_PIC}
          />
        )}
      </BottomActionsContainer>
      <ScreenGradient height={gradientHeight} />
      {inUserProfile && <PostVotesFooter postId={postId} />}
    </>
  );
}
