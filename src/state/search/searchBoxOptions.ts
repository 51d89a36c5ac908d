import { weakMapMemoize } from 'reselect';
import {
  fetchSearchBoxFiltersPosts,
  fetchSearchBoxFiltersProducts,
  fetchSearchBoxSortPosts,
  fetchSearchBoxSortProducts,
} from '@/api/endpoints/searchBox';
import type { SearchSortOption } from '@/api/records/discover';
import { type FilterKey, readOptions } from '../discover/filterKeys';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

/** The options for the latest choice. None that was asked for before a reset comes in after it. */
const createFiltersSlice = (name: string, endpoint: typeof fetchSearchBoxFiltersPosts) => {
  const slice = createFetchSlice(name, {
    createEpics: types =>
      createFetchEpics({ types, endpoint, switchMap: true, droppedBy: [types.RESET] }),
  });
  const selectFilterList = (state: AppState, key: FilterKey) =>
    readOptions(slice.selectors.selectData(state)?.[key]);
  return { ...slice, selectors: { ...slice.selectors, selectFilterList } };
};

export const searchBoxFiltersPosts = createFiltersSlice(
  'searchBoxFilters/posts',
  fetchSearchBoxFiltersPosts,
);
export const searchBoxFiltersProducts = createFiltersSlice(
  'searchBoxFilters/products',
  fetchSearchBoxFiltersProducts,
);

const readSorts = weakMapMemoize(
  (options: readonly SearchSortOption[] | undefined): SearchSortOption[] =>
    Array.isArray(options) ? options.filter(option => Array.isArray(option?.value)) : [],
);

const createSortSlice = (name: string, endpoint: typeof fetchSearchBoxSortPosts) => {
  const slice = createFetchSlice(name, {
    createEpics: types => createFetchEpics({ types, endpoint }),
  });
  const selectSortList = (state: AppState) =>
    readSorts(slice.selectors.selectData(state)?._embedded?.items);
  return { ...slice, selectors: { ...slice.selectors, selectSortList } };
};

export const searchBoxSortPosts = createSortSlice('searchBoxSort/posts', fetchSearchBoxSortPosts);
export const searchBoxSortProducts = createSortSlice(
  'searchBoxSort/products',
  fetchSearchBoxSortProducts,
);
