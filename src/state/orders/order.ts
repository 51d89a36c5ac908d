import { orderSchema } from '../entities/schemas';
import { type AppState, createTableSlice } from '../kit';
import { createProductsOrderSelectors } from './productsOrderSelectors';
import { ORDER_WITH_CUSTOMER_STATUSES } from './statuses';

const table = createTableSlice('order', { schema: orderSchema });

const selectHasOrdersWithMe = (state: AppState) =>
  Object.values(table.selectors.selectData(state) ?? {}).some(order =>
    ORDER_WITH_CUSTOMER_STATUSES.includes(order.state ?? ''),
  );

/** Every order that the app has received, by id. */
export const order = {
  ...table,
  selectors: {
    ...table.selectors,
    ...createProductsOrderSelectors(table.selectors),
    selectHasOrdersWithMe,
  },
};
