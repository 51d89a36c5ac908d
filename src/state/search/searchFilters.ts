/*
 * Fetches the filter options of a search and keeps them by group key, so several screens can hold
 * their own set. Every exported selector takes the state and that key. The small factories below
 * fix the filter key, and either return the full list, only the options that `getIsAvailable`
 * accepts by their count, or whether any of those are left.
 */
import { weakMapMemoize } from 'reselect';
import { fetchSearchFilters } from '@/api/endpoints/discover';
import type { FilterItem } from '@/api/records/discover';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { type FilterKey, getIsAvailable, NO_FILTER_ITEMS } from './filterKeys';

/**
 * The key is `groupKey`, or `type` when that is missing or empty. Selectors find an answer only
 * under the same key.
 */
const slice = createFetchSlice('discover/searchFilters', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchSearchFilters, switchMap: true }),
  getGroupKey: ({ groupKey, type }) => groupKey || type,
});

const { selectItem } = slice.selectors;

/**
 * `filter` makes a new array each time, so the result is cached by the identity of the stored
 * list. Unchanged options thus give the same array back, and `NO_FILTER_ITEMS` shares one cached
 * result too.
 */
const keepAvailable = weakMapMemoize((options: readonly FilterItem[]) =>
  options.filter(({ count }) => getIsAvailable(count)),
);

const selectFilter = (state: AppState, groupKey: string, key: FilterKey) =>
  selectItem(state, groupKey)?.[key] ?? NO_FILTER_ITEMS;

const selectAvailableFilter = (state: AppState, groupKey: string, key: FilterKey) =>
  keepAvailable(selectFilter(state, groupKey, key));

const all = (key: FilterKey) => (state: AppState, groupKey: string) =>
  selectFilter(state, groupKey, key);

const available = (key: FilterKey) => (state: AppState, groupKey: string) =>
  selectAvailableFilter(state, groupKey, key);

const hasAvailable = (key: FilterKey) => (state: AppState, groupKey: string) =>
  selectAvailableFilter(state, groupKey, key).length > 0;

/** The options that the filter sheets offer, with how many products each would leave. */
export const searchFilters = {
  ...slice,
  selectors: {
    ...slice.selectors,
    // Looks at whether an item is stored, not at its content: an answer without options still
    // counts as fetched.
    selectIsUnfetched: (state: AppState, groupKey: string) => !selectItem(state, groupKey),
    selectFilter,
    selectSort: all('sort'),
    selectCategory: all('category'),
    selectSubCategory: all('subCategory'),
    selectGenders: all('gender'),
    selectAvailableFilter,
    selectAvailableCategory: available('category'),
    selectAvailableSubCategory: available('subCategory'),
    selectAvailableSubCategory2: available('subCategory2'),
    selectAvailableBrands: available('brand'),
    selectAvailableSkinConcerns: available('skincareConcerns'),
    selectHasAvailableCategory: hasAvailable('category'),
    selectHasAvilableSubCategory2: hasAvailable('subCategory2'),
  },
};
