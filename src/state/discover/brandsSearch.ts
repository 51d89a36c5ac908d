import { searchBrands } from '@/api/endpoints/discover';
import { brandSchema } from '../entities/schemas';
import { _brandsType } from './constants';
import { createSearchSlice } from './createSearchSlice';

/** The brands found, for each query. */
export const brandsSearch = createSearchSlice('discover/brandsSearch', {
  type: _brandsType,
  schema: brandSchema,
  endpoint: searchBrands,
});
