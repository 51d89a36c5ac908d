import * as endpoints from '@/api/endpoints/orders';
import {
  actionType,
  createFetchEpics,
  createFetchSlice,
  makeApiDuck,
  makeRefusedEpic,
} from '../kit';
import { findInOrder, getOrderSubject } from './orderChange';
import { ORDER_STATUSES } from './statuses';

const cancel = createFetchSlice('cancelOrder', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: endpoints.cancelActiveOrder, changes: getOrderSubject }),
  getGroupKey: ({ orderId }) => orderId,
});

/** After a failure the active orders are fetched: perhaps only the answer was lost. */
export const cancelOrder = {
  ...cancel,
  epics: [
    ...cancel.epics,
    makeRefusedEpic(cancel.types, () => [{ type: actionType('activeOrders', 'fetch') }]),
  ],
};

const DECLINED: readonly unknown[] = [
  ORDER_STATUSES.OPS_FAILED,
  ORDER_STATUSES.RETURN_CONFIRMED_FAILED,
];

/** Tries a declined payment again. */
export const collectPayment = createFetchSlice('collectPayment', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: endpoints.collectPayment,
      changes: getOrderSubject,
      findOutcome: findInOrder(({ state }) => !DECLINED.includes(state)),
    }),
});

/** Chooses the saved card that pays an order. */
export const setOrderCard = makeApiDuck('setOrderCard', {
  endpoint: endpoints.setOrderCard,
  changes: getOrderSubject,
});
