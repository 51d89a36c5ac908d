/*
 * Checks when the rating prompt may open, with hand-made state objects instead of a store.
 */
import { appReview } from './appReview';

const DAY = 24 * 60 * 60 * 1000;
const { selectCanBeOpened, selectCanBeOpenOnVote, selectCanBeOpenOnPickup } = appReview.selectors;

const after = (days: number, isNativeReviewOpened = false, swipes = 0) => ({
  '@state/appReview': { lastOpen: Date.now() - days * DAY, isNativeReviewOpened },
  '@state/swiper': { swipes },
});

test('the prompt waits 3 days, and 15 once the store’s own dialog was asked for', () => {
  expect(selectCanBeOpened({})).toBe(true);
  // Exactly 3 days is enough, since the limit itself counts as over.
  expect([2, 3].map(days => selectCanBeOpened(after(days)))).toEqual([false, true]);
  expect([14, 15].map(days => selectCanBeOpened(after(days, true)))).toEqual([false, true]);
});

test('it takes 50 votes, or two items kept', () => {
  // Four days are past the short wait, so only the votes or kept items decide here.
  expect([49, 50].map(votes => selectCanBeOpenOnVote(after(4, false, votes)))).toEqual([
    false,
    true,
  ]);
  expect([1, 2].map(kept => selectCanBeOpenOnPickup(after(4), kept))).toEqual([false, true]);
});
