import { getRequestersText } from './socialProofTexts';

test.each([
  [[], 0, undefined],
  [[], 1, '1 person has requested this item'],
  [[], 4, '4 people have requested this item'],
  [['ann'], 1, 'ann has requested this item'],
  [['ann', 'bea'], 5, 'ann, bea and 3 others have requested this item'],
  [['ann', 'bea'], 2, 'ann and bea have requested this item'],
  [['ann', 'bea'], 0, 'ann and bea have requested this item'],
  [['ann', 'bea', 'cleo'], 3, 'ann, bea and cleo have requested this item'],
  [['ann', 'bea', 'cleo', 'dee', 'eve'], 5, 'ann, bea, cleo and 2 others have requested this item'],
  [[undefined, 'bea'], 4, 'bea and 3 others have requested this item'],
])('%j of %i requesters', (names, count, text) => {
  expect(getRequestersText(names, count)).toBe(text);
});
