import { fetchActiveOrders } from '@/api/endpoints/orders';
import { orderSchema } from '../entities/schemas';
import { createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';

const slice = createFetchSlice('activeOrders', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchActiveOrders, schema: { data: [orderSchema] } }),
});

/** The boxes that are on their way or with the customer. */
export const activeOrders = {
  ...slice,
  selectors: { ...slice.selectors, ...createListSelectors(slice.selectors.selectData) },
};
