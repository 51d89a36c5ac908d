import { concat, ungroup } from './lists';

test('an id that stands in two groups belongs to the later one', () => {
  expect(ungroup({ recommended: ['1', '2'], disapproved: ['2', '3'], skipped: undefined })).toEqual(
    {
      1: 'recommended',
      2: 'disapproved',
      3: 'disapproved',
    },
  );
});

test.each([
  [['a'], ['b', 'c'], ['a', 'b', 'c']],
  [['a'], undefined, ['a']],
  [null, ['b'], ['b']],
  ['a', 'b', 'ab'],
  [undefined, 'b', 'b'],
  [['a'], 'b', ['a']],
  [1, 2, []],
])('%j and %j join to %j', (first, second, joined) => {
  expect(concat(first, second)).toEqual(joined);
});
