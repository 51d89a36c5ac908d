import { createContext, useContext } from 'react';

export type SwiperItem = {
  /** The deck's current page. */
  isSelected: boolean;
  /** May load its media before it is shown. */
  isPreloadReady: boolean;
};

const ALONE: SwiperItem = { isSelected: true, isPreloadReady: true };

export const SwiperItemContext = createContext<SwiperItem | null>(ALONE);
/** Whether the deck is at rest: neither turning pages nor swiped sideways. */
export const SwiperIdleStateContext = createContext<boolean | null>(true);

/** What the page around the caller is to its deck. Outside a deck everything is in front. */
export const useSwiperItem = () => useContext(SwiperItemContext) ?? ALONE;
export const useSwiperIdleState = () => useContext(SwiperIdleStateContext) ?? true;
