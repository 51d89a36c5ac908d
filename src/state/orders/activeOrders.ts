import { fetchActiveOrders } from '@/api/endpoints/orders';
import { orderSchema } from '../entities/schemas';
import {
  type AppState,
  actionType,
  batchType,
  createFetchEpics,
  createFetchSlice,
  type Epic,
  type ResultAction,
} from '../kit';
import { createListSelectors } from '../kit/listSelectors';
import { order } from './order';

const slice = createFetchSlice('activeOrders', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchActiveOrders,
      schema: { data: [orderSchema] },
      reads: 'orders',
      // Orders come and go without the app's doing too, for example once a payment has arrived.
      newestWins: true,
    }),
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

/**
 * An order that was paid at last has left the list, so no answer corrects its record, and the cart
 * would go on refusing the checkout for it.
 */
const refreshUnpaidOrders: Epic = {
  type: batchType(slice.types.SET_DATA),
  run: (_action, { dispatch, getState }) => {
    const listed = list.selectItems(getState());
    for (const orderId of order.selectors.selectUnpaidOrderIds(getState())) {
      if (!listed.includes(orderId)) {
        dispatch(order.creators.fetch({ data: { orderId } }));
      }
    }
  },
};

/** The boxes that are on their way or with the customer, the newest first. */
export const activeOrders = {
  ...slice,
  epics: [...slice.epics, refreshUnpaidOrders],
  selectors: {
    ...slice.selectors,
    ...list,
    selectFirstOrderId: list.selectFirstItemId,
    /** Also with orders at hand, which may be outdated. */
    selectHasFailed: (state: AppState) =>
      !!slice.selectors.selectError(state) && !slice.selectors.selectLoading(state),
    /** Checkout takes a rise of it as the sign that its order exists. */
    selectTotalDocs: (state: AppState) => slice.selectors.selectData(state)?.meta?.totalDocs,
  },
};
