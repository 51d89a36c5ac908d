import * as endpoints from '@/api/endpoints/orders';
import { createFetchEpics, createFetchSlice, makeApiDuck } from '../kit';

/** Its success takes the order off the active ones. */
export const cancelOrder = createFetchSlice('cancelOrder', {
  createEpics: types => createFetchEpics({ types, endpoint: endpoints.cancelActiveOrder }),
  getGroupKey: ({ orderId }) => orderId,
});

/** Tries a declined payment again. */
export const collectPayment = createFetchSlice('collectPayment', {
  createEpics: types => createFetchEpics({ types, endpoint: endpoints.collectPayment }),
});

/** Chooses the saved card that pays an order. */
export const setOrderCard = makeApiDuck('setOrderCard', { endpoint: endpoints.setOrderCard });
