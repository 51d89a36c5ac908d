import { orderSchema } from '../entities/schemas';
import { createTableSlice } from '../kit';
import { createProductsOrderSelectors } from './productsOrderSelectors';

const table = createTableSlice('order', { schema: orderSchema });

/** Every order that the app has received, by id. */
export const order = {
  ...table,
  selectors: { ...table.selectors, ...createProductsOrderSelectors(table.selectors) },
};
