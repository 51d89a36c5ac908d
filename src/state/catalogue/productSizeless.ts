import { getItemSizeless } from '@/api/endpoints/catalogue';
import { productSizelessSchema } from '../entities/schemas';
import { createFetchEpics, createTableSlice } from '../kit';
import { createInfoSelectors, createProductSelectors } from './productSizelessSelectors';

const table = createTableSlice('productSizeless', {
  schema: productSizelessSchema,
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: getItemSizeless,
      schema: { product: productSizelessSchema },
      entity: true,
    }),
});

/** Every family that the app has received, by its `sizelessSku`: a product in one colour. */
export const productSizeless = {
  ...table,
  selectors: {
    ...table.selectors,
    ...createProductSelectors(table.selectors),
    ...createInfoSelectors(table.selectors),
  },
};
