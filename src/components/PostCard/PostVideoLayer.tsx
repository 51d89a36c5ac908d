/*
 * Draws a post's video, or nothing when the store does not count the post as one. The store
 * supplies the poster, the blur hash and the video by post id, while the swiper's context tells
 * whether this page is selected and the swiper idle.
 */
import { useSwiperIdleState, useSwiperItem } from '@/components/PostSwiper/swiperContext';
import { VideoPlayer } from '@/components/VideoPlayer/VideoPlayer';
import { useAppSelector } from '@/hooks/store';
import { swiper } from '@/state/feed/swiper';
import { post } from '@/state/posts/post';
import { useLazySwiperVideoUrl } from './useLazySwiperVideoUrl';

type Props = { postId: string; inReview?: boolean };

const { selectors } = post;

/** The video of a post's page. */
export const PostVideoLayer = ({ postId }: Props) => {
  const isVideo = useAppSelector(state => selectors.selectIsVideo(state, postId));
  const poster = useAppSelector(state => selectors.selectPoster(state, postId));
  const blurHash = useAppSelector(state => selectors.selectBlurHash(state, postId));
  const url = useLazySwiperVideoUrl(useAppSelector(state => selectors.selectVideo(state, postId)));
  const isFeedLoading = useAppSelector(swiper.selectors.selectFeedFullScreenLoader);
  const { isSelected } = useSwiperItem();
  const isIdle = useSwiperIdleState();
  // Playback needs all three conditions at once, so a page that is selected stays paused while the
  // feed's loader shows or the swiper is not idle. The hooks stand above this choice because they
  // must run in the same order on each render.
  return isVideo ? (
    <VideoPlayer
      url={url}
      poster={poster}
      blurHash={blurHash}
      resume={!isFeedLoading && isSelected && isIdle}
      progressKey={postId}
      cache
    />
  ) : null;
};
