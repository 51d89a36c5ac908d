import { ACTION_NAMES } from './events';
import { getTypeByAge, TRACKING_CONTEXT } from './eventValues';

test.each([
  ['events', ACTION_NAMES],
  ['contexts', TRACKING_CONTEXT],
])('no two %s share a name', (_name, table) => {
  const names = Object.values(table);
  expect(new Set(names).size).toBe(names.length);
});

test.each([
  [17, 'under 18'],
  [18, '18-24'],
  [24.5, '18-24'],
  [49, '35-49'],
  [50, '50+'],
  [Number.NaN, 'not specified'],
])('the age %d counts as "%s"', (age, type) => {
  expect(getTypeByAge(age)).toBe(type);
});
