import { useEffect } from 'react';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import {
  NUM_OF_ELEMENTS_OFFSET,
  NUM_OF_NEXT_ELEMENTS_TO_RENDER,
  NUM_OF_PREV_ELEMENTS_TO_RENDER,
  VIDEO_POST_DISTANCE_TO_BUFFER,
  VIDEO_POST_DISTANCE_TO_BUFFER_HIGH_SPEED,
} from '@/state/feed/constants';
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

/** Whether a page this far from the current one is drawn at all. */
export const getShouldRender = (distance: number) =>
  distance >= -NUM_OF_PREV_ELEMENTS_TO_RENDER && distance <= NUM_OF_NEXT_ELEMENTS_TO_RENDER;

/** Whether it may load its video ahead. */
export const getShouldBuffer = (distance: number, isHighSpeed: boolean) =>
  distance < 0 || !isHighSpeed
    ? Math.abs(distance) <= VIDEO_POST_DISTANCE_TO_BUFFER
    : distance <= VIDEO_POST_DISTANCE_TO_BUFFER_HIGH_SPEED;
