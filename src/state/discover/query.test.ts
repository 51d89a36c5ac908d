/*
 * Checks that a query and its storage key lead to each other, and which of a customer's choices
 * win over a tab's filters.
 */
import type { DiscoverQuery } from '@/api/records/discover';
import { getGroupKey, getQueryOfGroupKey, mergeTabFiltersWithUserFilters } from './query';

test.each<[DiscoverQuery, string]>([
  [
    { gender: ['female'], excludeFollowed: true, limit: 20, page: 2 },
    '[["excludeFollowed",true],["gender",["female"]]]',
  ],
  [{ sort: undefined, order: 'desc' }, '[["sort",null]]'],
  [{ brand: [], color: [''], query: '' }, '[["color",[""]]]'],
  [{ page: 3, params: { category: 1 } }, '[]'],
])('the key of %j is %s, and leads back to a query of the same key', (query, key) => {
  expect(getGroupKey(query)).toBe(key);
  // Keys are compared, not queries, since paging fields and empty values are lost on the way.
  expect(getGroupKey(getQueryOfGroupKey(key))).toBe(key);
});

// The first two fail to parse, 7 has no `map`, and the 1 in [1] can't be split into name and
// value.
test.each(['', 'products', '7', '[1]'])('the key "%s" names the empty query', key => {
  expect(getQueryOfGroupKey(key)).toEqual({});
});

const dresses = { category: ['dresses'] };
const boots = { category: ['shoes'], subCategory: ['boots'] };

test.each<[string, DiscoverQuery, DiscoverQuery, boolean, DiscoverQuery]>([
  ['keeps its one department', dresses, boots, false, { ...dresses, subCategory: undefined }],
  ['takes a category of its own department', { category: ['shoes'] }, boots, false, boots],
  ['without a department takes any', {}, boots, true, boots],
  [
    'keeps its value where nothing is chosen',
    { brand: ['Acme'] },
    { brand: [], color: [], sort: [] },
    true,
    { brand: ['Acme'], color: undefined, sort: undefined },
  ],
])('a tab %s', (_, tab, chosen, isSearchable, merged) => {
  // Strict equality tells an unset field from an absent one, which matters because an unset field
  // changes the key.
  expect(mergeTabFiltersWithUserFilters(tab, chosen, isSearchable)).toStrictEqual(merged);
});
