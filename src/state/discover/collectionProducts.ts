import { fetchProductsSearch } from '@/api/endpoints/discover';
import { productSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';
import { getGroupKey } from './query';
import { createShopSearchSelectors } from './searchSelectors';

const slice = createFetchSlice('discover/collectionProducts', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchProductsSearch,
      schema: { data: [productSchema] },
      fetchMore: true,
    }),
  getGroupKey,
});

/** The products of each collection, and of each chip within it. */
export const collectionProducts = {
  ...slice,
  selectors: createShopSearchSelectors(slice.selectors),
};
