import { createSelector } from 'reselect';
import { swiper } from '../feed/swiper';
import { type AppState, createLocalSlice } from '../kit';

const VOTES_COUNT_GOAL = 50;
const KEEP_ITEMS_COUNT_GOAL = 2;
const DAY = 24 * 60 * 60 * 1000;
/** The wait between two prompts once the store's own dialog was asked for, and before that. */
const EXPIRING_PERIOD = 15 * DAY;
const SHORT_EXPIRING_PERIOD = 3 * DAY;

const slice = createLocalSlice('appReview', {
  initialState: {
    /** Milliseconds since 1970: when the prompt last opened. */
    lastOpen: 0,
    isNativeReviewOpened: false,
  },
  persisted: {},
  actions: {
    setOpeningDate: () => ({ lastOpen: Date.now() }),
    setNativeReviewComponentOpened: () => ({ isNativeReviewOpened: true }),
  },
});

/**
 * Whether the wait since the last prompt is over. The clock is read only when the prompt was used
 * and at start: a wait that ends meanwhile must not interrupt the customer.
 */
const selectCanBeOpened = createSelector(
  (state: AppState) => slice.selectors.selectState(state).lastOpen,
  (state: AppState) => slice.selectors.selectState(state).isNativeReviewOpened,
  (lastOpen, isNativeReviewOpened) =>
    lastOpen <= Date.now() - (isNativeReviewOpened ? EXPIRING_PERIOD : SHORT_EXPIRING_PERIOD),
);

/** When to ask the customer to rate the app. */
export const appReview = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectCanBeOpened,
    selectCanBeOpenOnVote: (state: AppState) =>
      selectCanBeOpened(state) && swiper.selectors.selectSwipesCount(state) >= VOTES_COUNT_GOAL,
    /** `keepingCount`: how many items of the box the customer keeps. */
    selectCanBeOpenOnPickup: (state: AppState, keepingCount: number) =>
      selectCanBeOpened(state) && keepingCount >= KEEP_ITEMS_COUNT_GOAL,
  },
};
