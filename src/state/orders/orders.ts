import { fetchOrders } from '@/api/endpoints/orders';
import { orderSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

const slice = createFetchSlice('orders', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchOrders,
      schema: { data: [orderSchema] },
      fetchMore: true,
      reads: 'orders',
    }),
});

/** The order history, page by page. */
export const orders = {
  ...slice,
  selectors: { ...slice.selectors, ...createListSelectors(slice.selectors.selectData) },
};
