import type { PagerProps } from './types';

type Deck = Pick<PagerProps, 'onPageSelected' | 'onScrollStateChanged'> & {
  height: number;
  lastPage: number;
  scrollTo: (y: number, isAnimated: boolean) => void;
};

/** Milliseconds without a movement after which the deck rests, where no event says so. */
const REST_AFTER = 300;

/**
 * Makes out of a scroll view's events on which page it comes to rest. Each `y` is where its content
 * stands. Phones tell of an end twice, between two pages, or not at all, so none is taken on trust.
 */
export const followDeck = (initialPage: number, getDeck: () => Deck) => {
  let page = initialPage;
  let y = initialPage * getDeck().height;
  let isIdle = true;
  let isDragged = false;
  /** Where `setPage` has sent the deck. */
  let target: number | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** For which height the content was put in its place. */
  let placedHeight = 0;

  const keepInRange = (index: number) => Math.min(Math.max(index, 0), getDeck().lastPage);
  const getNearest = () => keepInRange(Math.round(y / getDeck().height));
  const getIsAt = (index: number) => Math.abs(y - index * getDeck().height) < 1;

  const leave = () => {
    if (isIdle) {
      isIdle = false;
      getDeck().onScrollStateChanged(false);
    }
  };

  const stopWaiting = () => {
    clearTimeout(timer);
    timer = undefined;
  };

  const settle = (index: number) => {
    const isNews = index !== page || target !== undefined;
    const hasMoved = !isIdle;
    page = index;
    isIdle = true;
    target = undefined;
    stopWaiting();
    if (hasMoved) {
      getDeck().onScrollStateChanged(true);
    }
    if (isNews) {
      getDeck().onPageSelected(index);
    }
  };

  const setPage = (index: number, isAnimated: boolean) => {
    target = keepInRange(index);
    getDeck().scrollTo(target * getDeck().height, isAnimated);
    if (isAnimated) {
      leave();
      awaitRest();
    } else {
      // The end of a drag that put the deck elsewhere may never be told.
      isDragged = false;
      settle(target);
    }
  };

  /**
   * For what ends without an event: a screen reader's page turn, a list on the page that hands its
   * scrolling on to the deck, a turn that another screen has covered.
   */
  const awaitRest = () => {
    const before = y;
    timer ??= setTimeout(() => {
      timer = undefined;
      const index = target ?? getNearest();
      if (y !== before) {
        awaitRest();
      } else if (getIsAt(index)) {
        settle(index);
      } else {
        // What has not followed one animation will not follow another.
        setPage(index, target === undefined);
      }
    }, REST_AFTER);
  };

  return {
    setPage,
    getPage: () => page,
    isScrolling: () => !isIdle,
    drag: (now: number) => {
      y = now;
      stopWaiting();
      const index = getNearest();
      if (index !== page) {
        // The next flick came before the turn's end. Else a customer in a hurry would leave the
        // pages behind that are drawn.
        settle(index);
      }
      isDragged = true;
      target = undefined;
      leave();
    },
    scroll: (now: number) => {
      y = now;
      if (!isDragged && !getIsAt(page)) {
        awaitRest();
      }
    },
    letGo: (now: number) => {
      isDragged = false;
      y = now;
      awaitRest();
    },
    /** An animation or a flick has ended, perhaps because a finger broke in. */
    end: (now: number) => {
      y = now;
      const index = getNearest();
      if (isDragged || isIdle) {
        return;
      }
      if (getIsAt(index) && (target ?? index) === index) {
        settle(index);
      } else {
        awaitRest();
      }
    },
    /** Puts the deck back on its page, which may stand elsewhere since the content has changed. */
    keepPage: () => {
      const { height, scrollTo } = getDeck();
      if (isIdle && (height !== placedHeight || !getIsAt(page))) {
        placedHeight = height;
        y = page * height;
        scrollTo(y, false);
      }
    },
    /** Android takes the finger of a customer who swipes the app away, and tells of no end. */
    returnToApp: () => {
      if (isDragged) {
        setPage(page, false);
      }
    },
    stop: stopWaiting,
  };
};
