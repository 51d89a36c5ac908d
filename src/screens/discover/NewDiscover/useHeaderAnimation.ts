import { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useSlidingHeader } from '@/hooks/discover/useSlidingHeader';
import { FILTER_BUTTON_BOTTOM_MARGIN, HEADER_TOTAL_PADDING_TOP } from './layout';

/** The chips follow the header until they stand beside the Filters button. */
const CHIPS_TRAVEL = HEADER_TOTAL_PADDING_TOP - FILTER_BUTTON_BOTTOM_MARGIN;

type Options = {
  /** The room above the search row. */
  top: number;
  /** The height of the status bar. The Filters button fades while the header crosses it. */
  topInset: number;
  hasChips: boolean;
  /** Names the list. A new one starts at its top, under the whole header. */
  listKey: string;
};

/** The header makes way for the list, and comes back as soon as that is scrolled up. */
export const useHeaderAnimation = ({ top, topInset, hasChips, listKey }: Options) => {
  const height = top + HEADER_TOTAL_PADDING_TOP;
  const { scrollOffset, hidden } = useSlidingHeader(height);
  useOnChange(listKey, () => scrollOffset.set(0));
  return {
    scrollOffset,
    header: useAnimatedStyle(() => ({ transform: [{ translateY: -hidden.get() }] })),
    chips: useAnimatedStyle(() => ({
      transform: [{ translateY: -Math.min(hidden.get(), CHIPS_TRAVEL) }],
    })),
    filterButton: useAnimatedStyle(() => ({
      opacity:
        hasChips || topInset === 0
          ? 1
          : interpolate(hidden.get(), [height - topInset, height], [1, 0.7], 'clamp'),
    })),
  };
};
