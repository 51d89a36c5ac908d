import { fetchProductsSearch } from '@/api/endpoints/discover';
import { productSchema } from '../entities/schemas';
import { _productsType } from './constants';
import { createSearchSlice } from './createSearchSlice';

/** The products found, for each query. */
export const productsSearch = createSearchSlice('discover/productsSearch', {
  type: _productsType,
  schema: productSchema,
  endpoint: fetchProductsSearch,
});
