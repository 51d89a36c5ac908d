import type { ReactElement, Ref } from 'react';

export type PagerHandle = {
  setPage(index: number, isAnimated: boolean): void;
  setScrollEnabled(isEnabled: boolean): void;
  isScrolling(): boolean;
};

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
