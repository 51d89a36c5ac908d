import { createLocalSlice } from '../kit';

export const CART_SWIPERS = 'CART_SWIPERS';
export const NEW_DISCOVER_FILTERS = 'NEW_DISCOVER_FILTERS';
export const STREAM_VIEWER_ITEM = 'STREAM_VIEWER_ITEM';
export const CREDIT_CARDS = 'CREDIT_CARDS';
export const FILTERS_SORT = 'FILTERS_SORT';

export const initialState = {
  [CART_SWIPERS]: { isSeen: false },
  [NEW_DISCOVER_FILTERS]: { isSeen: false },
  [STREAM_VIEWER_ITEM]: { isSeen: false },
  [CREDIT_CARDS]: { isSeen: false },
  [FILTERS_SORT]: { isSeen: false },
};

/** The demonstrations that play once on this phone. A show's plays once in each run of the app. */
export const explainers = createLocalSlice('explainers', {
  initialState,
  persisted: { except: [STREAM_VIEWER_ITEM] },
  dontResetOnLogoutSuccess: true,
  actions: {
    setIsVisible: (_, { type, isSeen }: { type: keyof typeof initialState; isSeen: boolean }) => ({
      [type]: { isSeen },
    }),
  },
  selectors: {
    selectCanShowCartSwiper: state => state[CART_SWIPERS]?.isSeen === false,
    selectCanShowDiscoverFilters: state => state[NEW_DISCOVER_FILTERS]?.isSeen === false,
    selectCanShowStreamExplainer: state => state[STREAM_VIEWER_ITEM]?.isSeen === false,
    selectWasCardsIntroSeen: state => state[CREDIT_CARDS]?.isSeen === true,
    selectWasFiltersSortIntroSeen: state => state[FILTERS_SORT]?.isSeen === true,
  },
});
