import { useCallback } from 'react';
import { useSwiperIdleState, useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { VideoPlayer } from '@/components/posts/VideoPlayer/VideoPlayer';
import { useRouteParams } from '@/hooks/core/navigation';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useSetPreviewPost } from '@/hooks/posts/previewPost';
import { useSendViews } from '@/hooks/posts/useSendViews';
import { usePauseResumeTracking, useVideoViewTracking } from '@/hooks/posts/videoTracking';
import { swiper } from '@/state/feed/swiper';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { review } from '@/state/posts/review';
import { getThumbImage } from '@/utils/pictures';
import { PostImageLayer } from './PostImageLayer';

type Props = { postId: string; inReview?: boolean };

const { selectors } = post;

/** At its end, a review's video makes way for the review's next one. */
const useNextInReview = (postId: string, isPlaying: boolean) => {
  const reviewId = useRouteParams()?.reviewId as string | undefined;
  const next = useAppSelector(state =>
    isPlaying && reviewId ? review.selectors.selectNextPost(state, reviewId, postId) : null,
  );
  const show = useSetPreviewPost();
  const showNext = useCallback(() => {
    if (next) {
      show(next);
    }
  }, [next, show]);
  return next ? showNext : undefined;
};

/** The clip's own still, else the post's picture. */
const selectStill = (state: AppState, postId: string) =>
  selectors.selectPoster(state, postId) || getThumbImage(selectors.selectImage(state, postId));

const Clip = ({ postId, inReview = false }: Props) => {
  const poster = useSelectorFor(selectStill, postId);
  const blurHash = useSelectorFor(selectors.selectBlurHash, postId);
  const url = useSelectorFor(selectors.selectVideo, postId);
  const { isSelected, isPreloadReady } = useSwiperItem();
  const isIdle = useSwiperIdleState();
  const isPlaying = useAppSelector(
    state => isSelected && isIdle && !swiper.selectors.selectFeedFullScreenLoader(state),
  );
  useVideoViewTracking(postId, inReview);
  return (
    <VideoPlayer
      // Given back once the page lies further off: a phone has few decoders.
      url={isSelected || isPreloadReady ? url : undefined}
      poster={poster}
      blurHash={blurHash}
      resume={isPlaying}
      progressKey={postId}
      trackPause={usePauseResumeTracking(postId)}
      onPause={useSendViews(postId)}
      onEnd={useNextInReview(postId, inReview && isSelected)}
      cache
    />
  );
};

/**
 * The video of a post's page. What is watched of it is reported. A post can come without its video:
 * then its picture stands there.
 */
export function PostVideoLayer(props: Props) {
  return useSelectorFor(selectors.selectVideo, props.postId) ? (
    <Clip {...props} />
  ) : (
    <PostImageLayer postId={props.postId} />
  );
}
