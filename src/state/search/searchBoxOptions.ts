/*
 * Holds what the filter and sort sheets of the search box can offer, apart for posts and for
 * products. Two small factories wrap a fetch slice and add one selector that reads a list out of
 * the stored answer. The filter slices follow the latest request, while the sort slices use the
 * plain fetch epics.
 */
import {
  fetchSearchBoxFiltersPosts,
  fetchSearchBoxFiltersProducts,
  fetchSearchBoxSortPosts,
  fetchSearchBoxSortProducts,
} from '@/api/endpoints/search';
import type { SearchSortOption } from '@/api/records/discover';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { type FilterKey, NO_FILTER_ITEMS } from './filterKeys';

/** The filter options for the latest choice. A reset also drops an answer that is still to come. */
const createFiltersSlice = (name: string, endpoint: typeof fetchSearchBoxFiltersPosts) => {
  const slice = createFetchSlice(name, {
    createEpics: types =>
      createFetchEpics({ types, endpoint, switchMap: true, droppedBy: [types.RESET] }),
  });
  // Falls back to a shared constant, so the result keeps its identity between calls while there is
  // no data.
  const selectFilterList = (state: AppState, key: FilterKey) =>
    slice.selectors.selectData(state)?.[key] ?? NO_FILTER_ITEMS;
  return { ...slice, selectors: { ...slice.selectors, selectFilterList } };
};

export const searchBoxFiltersPosts = createFiltersSlice(
  'searchBoxFilters/posts',
  fetchSearchBoxFiltersPosts,
);
/**
 * The factory takes its endpoint type from the posts request, so the products endpoint has to stay
 * compatible with it.
 */
export const searchBoxFiltersProducts = createFiltersSlice(
  'searchBoxFilters/products',
  fetchSearchBoxFiltersProducts,
);

/**
 * One array for all empty results, as a new `[]` on each call would look like a change to whoever
 * compares by reference.
 */
const NO_SORTS: readonly SearchSortOption[] = [];

const createSortSlice = (name: string, endpoint: typeof fetchSearchBoxSortPosts) => {
  const slice = createFetchSlice(name, {
    createEpics: types => createFetchEpics({ types, endpoint }),
  });
  const selectSortList = (state: AppState) =>
    slice.selectors.selectData(state)?._embedded?.items ?? NO_SORTS;
  return { ...slice, selectors: { ...slice.selectors, selectSortList } };
};

export const searchBoxSortPosts = createSortSlice('searchBoxSort/posts', fetchSearchBoxSortPosts);
export const searchBoxSortProducts = createSortSlice(
  'searchBoxSort/products',
  fetchSearchBoxSortProducts,
);
