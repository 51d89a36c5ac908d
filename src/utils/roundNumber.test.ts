import { getRoundNumber } from './roundNumber';

test.each([
  [undefined, ''],
  [null, '0'],
  [999, '999'],
  [1049, '1k'],
  [1050, '1.1k'],
  [1_500_000, '1.5m'],
  [2_500_000_000, '2500m'],
])('the count %s reads "%s"', (count, text) => {
  expect(getRoundNumber(count)).toBe(text);
});
