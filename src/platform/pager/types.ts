import type { ReactElement, Ref } from 'react';

export type PagerHandle = {
  setPage(index: number, isAnimated: boolean): void;
  setScrollEnabled(isEnabled: boolean): void;
  isScrolling(): boolean;
};

/** The upper of the pages in view (-1 above the first), and how much of it is gone, from 0 to 1. */
export type PageScroll = { position: number; offset: number };

/** Full-size pages, one above the other. */
export type PagerProps = {
  ref?: Ref<PagerHandle>;
  initialPage: number;
  /** A page comes to rest in front. */
  onPageSelected: (index: number) => void;
  onScrollStateChanged: (isIdle: boolean) => void;
  onPageScroll?: (scroll: PageScroll) => void;
  testID?: string;
  children: readonly ReactElement[];
};
