import { fetchActiveOrders } from '@/api/endpoints/orders';
import { orderSchema } from '../entities/schemas';
import {
  type AppState,
  actionType,
  createFetchEpics,
  createFetchSlice,
  type ResultAction,
} from '../kit';
import { createListSelectors } from '../kit/listSelectors';

const slice = createFetchSlice('activeOrders', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchActiveOrders, schema: { data: [orderSchema] } }),
  extendReducer: () => ({
    // `totalDocs` stays the count of the last answer.
    [actionType('cancelOrder', 'setData')]: (
      { data: list },
      { request }: ResultAction<unknown, { orderId: string }>,
    ) =>
      list?.data
        ? { data: { ...list, data: list.data.filter(id => id !== request.payload.orderId) } }
        : undefined,
  }),
});

const list = createListSelectors(slice.selectors.selectData);

/** The boxes that are on their way or with the customer, the newest first. */
export const activeOrders = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...list,
    selectFirstOrderId: list.selectFirstItemId,
    /** Checkout takes a rise of it as the sign that its order exists. */
    selectTotalDocs: (state: AppState) => slice.selectors.selectData(state)?.meta?.totalDocs,
  },
};
