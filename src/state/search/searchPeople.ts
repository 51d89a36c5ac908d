/*
 * Searches people page by page and keeps each query's results under its own group key. The
 * endpoint is renamed on import because the exported slice has the same name. Only the selectors
 * listed at the end are exposed, not all those of the slice.
 */
import { searchPeople as endpoint } from '@/api/endpoints/discover';
import { getGroupKey } from '../discover/query';
import { createShopSearchSelectors } from '../discover/searchSelectors';
import { userSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('discover/searchPeople', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint,
      schema: { data: [userSchema] },
      fetchMore: true,
      switchMap: true,
    }),
  getGroupKey,
});

/** The people found, for each query. */
export const searchPeople = {
  ...slice,
  selectors: {
    ...createShopSearchSelectors(slice.selectors),
    /** A query that was never sent counts as loading. */
    selectLoading: slice.selectors.selectPositiveItemLoading,
    selectNegativeLoading: slice.selectors.selectNegativeItemLoading,
  },
};
