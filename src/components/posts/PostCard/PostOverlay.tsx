import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import {
  PostCommentsButton,
  PostDiscoverMoreButton,
  PostPosterAvatar,
  PostShareButton,
} from './actions';
import { BottomActionsContainer } from './actionViews';
import { CreditsTooltip } from './CreditsTooltip';
import { PostBottomGradient } from './PostBottomGradient';
import { PostVotesFooter } from './PostVotesFooter';
import { PostProductSection } from './ProductSection/PostProductSection';
import { ProductTag } from './ProductTag';
import { PostMuteButton, PostViewsCount, TopRightColumn } from './TopRightColumn';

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
      <CreditsTooltip postId={postId} />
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
      <PostBottomGradient inUserProfile={inUserProfile} />
      {inUserProfile && <PostVotesFooter postId={postId} />}
    </>
  );
}
