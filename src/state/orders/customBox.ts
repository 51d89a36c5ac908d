import { fetchCustomBoxById } from '@/api/endpoints/orders';
import { customBoxSchema } from '../entities/schemas';
import { createFetchEpics, createTableSlice } from '../kit';
import { createCustomBoxSelectors } from './customBoxSelectors';

const table = createTableSlice('customBox', {
  schema: customBoxSchema,
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchCustomBoxById,
      schema: { data: customBoxSchema },
      entity: true,
      // A box says whether the customer has ordered it.
      reads: 'orders',
    }),
});

/** Every creator's box that the app has received, by id. */
export const customBox = {
  ...table,
  selectors: { ...table.selectors, ...createCustomBoxSelectors(table.selectors.selectItem) },
};
