/*
 * Builds the paged result lists of the search box, one for each kind of record, from a single
 * factory. Each list is a fetch slice that loads pages from its own endpoint and hands the items
 * over under their entity schema. The fetch action of `shopGroupsSearch` is the shared signal for
 * a new text: every list empties itself on it, so results of the old text don't linger. The paging
 * selectors sit on top of the slice's own and read the same stored answer.
 */
import {
  fetchSearchBoxBrands,
  fetchSearchBoxCollections,
  fetchSearchBoxLives,
  fetchSearchBoxPosts,
  fetchSearchBoxProducts,
  fetchSearchBoxUsers,
  type PagedQuery,
} from '@/api/endpoints/search';
import type { HalPage } from '@/api/records/common';
import { dropRepeats } from '../discover/searchSelectors';
import {
  brandSchema,
  collectionSchema,
  liveSchema,
  postSchema,
  productSchema,
  userSchema,
} from '../entities/schemas';
import {
  type Action,
  type AppState,
  createFetchEpics,
  createFetchSlice,
  getIsReplayed,
  type Schema,
} from '../kit';
import type { Endpoint } from '../kit/requests';
import { shopGroupsSearch } from './shopGroupsSearch';

/**
 * Used while the stored data has no `meta`, which is also the case right after a new text has
 * emptied a list.
 */
const DEFAULT_LIMIT = 10;

type BaseSelectors = {
  selectData: (state: AppState) => Partial<HalPage<string>> | undefined;
  selectLoading: (state: AppState) => boolean | undefined;
};

const createHalPageSelectors = ({ selectData, selectLoading }: BaseSelectors) => {
  const selectItems = (state: AppState) => dropRepeats(selectData(state)?._embedded?.items);
  const selectPage = (state: AppState) => selectData(state)?.meta?.page ?? 1;
  // With no `meta`, the total falls back to 0 and the page to 1, and 0 <= 1 counts as the last
  // page, so an emptied list never offers a further page. With 3 pages in total, page 2 gives
  // false and page 3 true.
  const selectIsLastPage = (state: AppState) =>
    (selectData(state)?.meta?.totalPages ?? 0) <= selectPage(state);
  return {
    selectItems,
    // Counts the list as `dropRepeats` leaves it, not the raw items of the answers.
    selectItemsLength: (state: AppState) => selectItems(state).length,
    selectHasItems: (state: AppState) => selectItems(state).length > 0,
    selectLimit: (state: AppState) => selectData(state)?.meta?.limit ?? DEFAULT_LIMIT,
    // Gives 2 when nothing is loaded, so the first page has to be asked for without it.
    selectNextPage: (state: AppState) => selectPage(state) + 1,
    /** Unlike `selectCanFetchMore`, it doesn't change while a page loads. */
    selectIsLastPage,
    selectCanFetchMore: (state: AppState) => !selectIsLastPage(state) && !selectLoading(state),
  };
};

const NEW_QUERY = shopGroupsSearch.types.FETCH;

/**
 * All results of one type for the text in the search box. A new text empties it, and an answer to
 * anything asked before that, or before the latest first page, is dropped.
 */
const createResultsSlice = (
  name: string,
  endpoint: Endpoint<PagedQuery, HalPage<object>>,
  schema: Schema,
) => {
  const slice = createFetchSlice(name, {
    createEpics: types =>
      createFetchEpics({
        types,
        endpoint,
        schema: { _embedded: { items: [schema] } },
        fetchMore: true,
        droppedBy: [NEW_QUERY, types.FETCH, types.RESET],
      }),
    deprecatedHal: true,
    // A replayed fetch leaves the list as it is. Otherwise `loading && false` turns true into
    // false but keeps undefined, so a list that was never asked for doesn't look as if it had
    // been.
    extendReducer: () => ({
      [NEW_QUERY]: ({ loading }, action: Action) =>
        getIsReplayed(action)
          ? undefined
          : {
              data: { _embedded: { items: [] } },
              loading: loading && false,
              loadingMore: false,
            },
    }),
  });
  return {
    ...slice,
    selectors: { ...slice.selectors, ...createHalPageSelectors(slice.selectors) },
  };
};

export type SearchBoxSlice = ReturnType<typeof createResultsSlice>;

export const searchBoxBrands = createResultsSlice(
  'searchBox/brands',
  fetchSearchBoxBrands,
  brandSchema,
);
export const searchBoxCollections = createResultsSlice(
  'searchBox/collections',
  fetchSearchBoxCollections,
  collectionSchema,
);
export const searchBoxLives = createResultsSlice(
  'searchBox/lives',
  fetchSearchBoxLives,
  liveSchema,
);
export const searchBoxPosts = createResultsSlice(
  'searchBox/posts',
  fetchSearchBoxPosts,
  postSchema,
);
export const searchBoxProducts = createResultsSlice(
  'searchBox/products',
  fetchSearchBoxProducts,
  productSchema,
);
export const searchBoxUsers = createResultsSlice(
  'searchBox/users',
  fetchSearchBoxUsers,
  userSchema,
);
