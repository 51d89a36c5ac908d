import { useCallback, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';
import {
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const IS_BROWSER = Platform.OS === 'web';

/** Points of scrolling beyond which the arrow is gone. */
const ARROW_REACH = 100;
const ARROW_FADE = { duration: 200, easing: Easing.ease };

/** Hides the down arrow as the page scrolls, without drawing the page again. */
export const useDownArrowAnimation = () => {
  const scrollOffset = useSharedValue(0);
  const scrollHandler = useAnimatedScrollHandler(({ contentOffset }) =>
    scrollOffset.set(contentOffset.y),
  );
  const target = useDerivedValue(() => (scrollOffset.get() > ARROW_REACH ? 0 : 1));
  const downArrowStyle = useAnimatedStyle(() => ({
    opacity: withTiming(target.get(), ARROW_FADE),
    transform: [{ scale: withTiming(target.get(), ARROW_FADE) }],
  }));
  return { scrollHandler, scrollOffset, downArrowStyle };
};

/** Holds the related sections back until the customer first drags the page down. */
export const useLazyContent = (scrollOffset: SharedValue<number>) => {
  const [contentEnabled, setEnabled] = useState(false);
  const onScrollEndDrag = useCallback((event: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (event.nativeEvent.contentOffset.y > 0) {
      setEnabled(true);
    }
  }, []);
  // A browser reports no drags.
  useAnimatedReaction(
    () => IS_BROWSER && scrollOffset.get() > 0,
    isScrolled => {
      if (isScrolled) {
        scheduleOnRN(setEnabled, true);
      }
    },
  );
  return { contentEnabled, onScrollEndDrag };
};
