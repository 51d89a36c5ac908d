import { clamp, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';

/**
 * For a header that makes way for a list, on the UI thread. Give the list `scrollOffset`: `hidden`
 * then grows with each scroll down and shrinks with each scroll up, between 0 and `range`.
 */
export const useSlidingHeader = (range: number) => {
  const scrollOffset = useSharedValue(0);
  const hidden = useSharedValue(0);
  useAnimatedReaction(
    // A pull past the top moves nothing.
    () => Math.max(0, scrollOffset.get()),
    (offset, before) => hidden.set(clamp(hidden.get() + offset - (before ?? offset), 0, range)),
  );
  return { scrollOffset, hidden };
};
