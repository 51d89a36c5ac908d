import { useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';

/**
 * A page gets its video when it comes to the front or may load ahead, and gives it back once it lies
 * further off: a phone has few decoders.
 */
export const useLazySwiperVideoUrl = (url: string | undefined) => {
  const { isSelected, isPreloadReady } = useSwiperItem();
  return isSelected || isPreloadReady ? url : undefined;
};
