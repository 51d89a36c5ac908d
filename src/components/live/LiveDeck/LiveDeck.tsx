import { PostSwiper } from '@/components/feed/PostSwiper/PostSwiper';
import { PostPreviewLayout } from '@/components/posts/PostPreviewLayout/PostPreviewLayout';
import { useFetchMoreEffect } from '@/hooks/feed/useFetchMoreEffect';
import { useLoadedTracking } from '@/hooks/live/tracking';
import { useLiveViewedTracking } from '@/hooks/live/useLiveViewedTracking';
import { usePreviewPost } from '@/hooks/posts/previewPost';
import { useDeckPages } from '@/hooks/posts/useDeckPages';
import { LivePost } from '../LivePost/LivePost';

type Props = {
  /** The shows, a page each. */
  data: readonly string[];
  hasNextPage: boolean | undefined;
  isLoading: boolean | undefined;
  fetchMore: () => void;
};

const renderShow = (liveId: string) => <LivePost liveId={liveId} />;

/** A list of shows as a deck, opened at the route's `postId`. */
export function LiveDeck({ data, hasNextPage, isLoading, fetchMore }: Props) {
  const pages = useDeckPages(data, isLoading);
  const { postId, position, setPosition } = usePreviewPost(pages, data[0]);
  useLoadedTracking(postId);
  useLiveViewedTracking(postId);
  useFetchMoreEffect({
    isLastPage: !hasNextPage,
    isLoading,
    dataLength: data.length,
    position,
    fetchMore,
  });
  // Each page has its own way back; a deck without pages needs the frame's.
  return (
    <PostPreviewLayout pagePostId={pages[position]} hideHeader={pages.length > 0}>
      <PostSwiper
        data={pages}
        position={position}
        setPosition={setPosition}
        renderItem={renderShow}
      />
    </PostPreviewLayout>
  );
}
