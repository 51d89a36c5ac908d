import { fetchCategories } from '@/api/endpoints/discover';
import { collectionSchema } from '../entities/schemas';
import { _collectionType } from './constants';
import { createSearchSlice } from './createSearchSlice';

/** The collections found, for each query. */
export const collectionsSearch = createSearchSlice('discover/collectionsSearch', {
  type: _collectionType,
  schema: collectionSchema,
  endpoint: fetchCategories,
});
