import { interpolate, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { HEADER_HEIGHT } from '@/config/layout';
import { screenHeight } from '@/config/screen';
import { TOP_PADDING } from './layout';

/** The picture moves this many times slower than the list, and a pull enlarges it up to as much. */
const FACTOR = 4.5;

/** The picture falls behind the scroll, while the header and its title fade in. */
export const useParallaxAnimation = () => {
  const scrollOffset = useSharedValue(0);
  return {
    scrollOffset,
    headerStyle: useAnimatedStyle(() => ({
      opacity: interpolate(scrollOffset.get(), [0, TOP_PADDING - HEADER_HEIGHT], [0, 1], 'clamp'),
    })),
    titleStyle: useAnimatedStyle(() => ({
      opacity: interpolate(scrollOffset.get(), [0, TOP_PADDING], [0, 1], 'clamp'),
    })),
    imageStyle: useAnimatedStyle(() => ({
      // Once the sheet covers it, it must not show again between the posts.
      opacity: scrollOffset.get() > TOP_PADDING ? 0 : 1,
      transform: [
        { translateY: -Math.max(0, scrollOffset.get()) / FACTOR },
        { scale: interpolate(scrollOffset.get(), [-screenHeight, 0], [FACTOR, 1], 'clamp') },
      ],
    })),
  };
};
