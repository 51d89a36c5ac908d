/*
 * Keeps orders in a table by id and reads them in two ways. The factories from `orderSelectors`
 * get this table's `selectItem` and give the selectors for one order. The others filter the whole
 * table by state, and derive ids, items and yes-or-no answers from what is left.
 */
import { createSelector } from 'reselect';
import { fetchActiveOrder } from '@/api/endpoints/orders';
import { orderSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createTableSlice } from '../kit';
import { getOrderSubject } from './orderChange';
import { createOrderSelectors, createProductsOrderSelectors } from './orderSelectors';
import { ORDER_WITH_CUSTOMER_STATUSES, PENDING_PAYMENTS_STATES } from './statuses';

const table = createTableSlice('order', {
  schema: orderSchema,
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchActiveOrder,
      schema: orderSchema,
      entity: true,
      reads: getOrderSubject,
    }),
  getGroupKey: ({ orderId }) => orderId,
});

/**
 * A missing state is looked up as an empty string here, whereas `selectIsWithCustomer` takes an
 * order without a state to be with the customer.
 */
const selectOrdersWithMe = createSelector(table.selectors.selectData, orders =>
  Object.values(orders ?? {}).filter(({ state = '' }) =>
    ORDER_WITH_CUSTOMER_STATUSES.includes(state),
  ),
);
const selectUnpaidOrderIds = createSelector(table.selectors.selectData, orders =>
  Object.entries(orders ?? {})
    .filter(([, { state = '' }]) => PENDING_PAYMENTS_STATES.includes(state))
    .map(([id]) => id),
);

/**
 * The set keeps an id once, at its first place, when several orders contain it. Each call makes a
 * selector with its own memo, so call it once for each field and not while selecting.
 */
const selectAllWithMe = (field: 'items' | 'products') =>
  createSelector(selectOrdersWithMe, orders => [
    ...new Set(orders.flatMap(order => order[field] ?? [])),
  ]);
const selectAllItemsWithMe = selectAllWithMe('items');

/** Every order that the app has received, by id. */
export const order = {
  ...table,
  selectors: {
    ...table.selectors,
    ...createOrderSelectors(table.selectors.selectItem),
    ...createProductsOrderSelectors(table.selectors.selectItem),
    /** The items of all boxes that the customer has at home or is sending back, and their sizes. */
    selectAllItemsWithMe,
    selectAllProductsWithMe: selectAllWithMe('products'),
    selectHasOrdersWithMe: (state: AppState) => selectOrdersWithMe(state).length > 0,
    selectHasItemsWithMe: (state: AppState) => selectAllItemsWithMe(state).length > 0,
    selectUnpaidOrderIds,
    selectHasAnyPendingPayment: (state: AppState) => selectUnpaidOrderIds(state).length > 0,
  },
};
