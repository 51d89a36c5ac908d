import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollViewInstance } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useOnChange } from '@/hooks/core/lifecycle';

/**
 * Keeps the chosen item of a row as wide as the screen in its middle. Give the row `scrollRef`, and
 * each item `measure` of its key. An item that is not laid out yet is centred once it is.
 */
export const useCentredItem = (chosen: string | undefined) => {
  const { screenWidth } = useLayout();
  const scrollRef = useRef<ScrollViewInstance>(null);
  const centres = useRef(new Map<string, number>());
  const scrollToChosen = () => {
    const centre = chosen === undefined ? undefined : centres.current.get(chosen);
    if (centre !== undefined) {
      scrollRef.current?.scrollTo({ x: Math.max(0, centre - screenWidth / 2) });
    }
  };
  useOnChange(chosen, scrollToChosen);
  const measure =
    (key: string) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      // A browser reports no size for what lies under another screen.
      if (layout.width > 0) {
        centres.current.set(key, layout.x + layout.width / 2);
        if (key === chosen) {
          scrollToChosen();
        }
      }
    };
  return { scrollRef, measure };
};
