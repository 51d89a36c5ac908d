import { fetchBrandById } from '@/api/endpoints/brands';
import { brandSchema } from '../entities/schemas';
import { createFetchEpics, createTableSlice } from '../kit';

/** Every brand that the app has received, by id. */
export const brand = createTableSlice('brand', {
  schema: brandSchema,
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchBrandById,
      schema: { data: brandSchema },
      entity: true,
    }),
});
