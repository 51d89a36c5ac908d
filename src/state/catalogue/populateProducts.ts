import { populateProducts as fetchFamilies } from '@/api/endpoints/catalogue';
import { productSizelessSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';

/** Loads the whole families of some sizes into the tables. */
export const populateProducts = createFetchSlice('populateProducts', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchFamilies, schema: { data: [productSizelessSchema] } }),
});
