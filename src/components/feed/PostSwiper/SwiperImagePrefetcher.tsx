import { useEffect } from 'react';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { NUM_OF_ELEMENTS_OFFSET } from '@/state/feed/constants';
import { post } from '@/state/posts/post';
import { prefetch } from '@/ui/RemoteImage/prefetch';

type Props = { data: readonly string[]; position: number };

/** Fetches the stills of the posts further down, five at a time. Renders nothing. */
export function SwiperImagePrefetcher({ data, position }: Props) {
  const first = position + NUM_OF_ELEMENTS_OFFSET;
  const images = useSelectorFor(
    post.selectors.selectImagesToPrefetch,
    data.slice(first, first + NUM_OF_ELEMENTS_OFFSET),
  );
  const isAtStep = position % NUM_OF_ELEMENTS_OFFSET === 0;
  const hasImages = images.length > 0;
  const prefetchImages = useEvent(() => prefetch(images));
  useEffect(() => {
    if (isAtStep && hasImages) {
      prefetchImages();
    }
  }, [isAtStep, hasImages, prefetchImages]);
  return null;
}
