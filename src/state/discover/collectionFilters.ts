import { weakMapMemoize } from 'reselect';
import { fetchSearchFilters } from '@/api/endpoints/discover';
import type { FilterItem } from '@/api/records/discover';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { collection } from './collection';

const slice = createFetchSlice('discover/collectionFilters', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchSearchFilters }),
  getGroupKey: ({ collectionId }) => collectionId,
});

const { selectItem, selectItemLoading } = slice.selectors;

const keepCounted = weakMapMemoize((options: readonly FilterItem[] | undefined) =>
  (options ?? []).filter(({ count }) => (count ?? 0) > 0),
);

/** The chips go one level deeper than the collection itself. */
const selectAvailableFilters = (state: AppState, id: string) =>
  keepCounted(
    selectItem(state, id)?.[
      collection.selectors.selectHasSubCategoryFilters(state, id) ? 'subCategory2' : 'subCategory'
    ],
  );

const selectHasItems = (state: AppState, id: string) =>
  selectAvailableFilters(state, id).length > 0;

const selectIsUnfetched = (state: AppState, id: string) => !selectItem(state, id);

/** The chips that each collection offers. */
export const collectionFilters = {
  ...slice,
  selectors: {
    selectLoading: selectItemLoading,
    selectItemHasFailedToLoad: slice.selectors.selectItemHasFailedToLoad,
    selectIsUnfetched,
    selectAvailableFilters,
    selectHasItems,
    selectFiltersVisible: (state: AppState, id: string) =>
      selectHasItems(state, id) || selectIsUnfetched(state, id),
  },
};
