import * as endpoints from '@/api/endpoints/orders';
import { CANCEL_ERROR } from '@/api/responses';
import { orderSchema } from '../entities/schemas';
import { type AppState, createFetchEpics, createFetchSlice, makeRefusedEpic } from '../kit';
import { order } from '../orders/order';
import { findInOrder, getOrderSubject } from '../orders/orderChange';
import { ORDER_STATUSES, ORDER_WITH_CUSTOMER_STATUSES } from '../orders/statuses';
import { feedback } from './feedback';

type Feedback = Parameters<typeof endpoints.giveFeedback>[0];

/** A changed quantity is sent without the ratings, which may not have arrived yet. */
const addOlderAnswers = (older: Feedback, newer: Feedback): Feedback => {
  const answers = new Map(older.data.items.map(item => [item.id, item]));
  const items = newer.data.items.map(item => ({ ...answers.get(item.id), ...item }));
  return { ...newer, data: { ...newer.data, items } };
};

const send = createFetchSlice('sendFeedback', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: endpoints.giveFeedback,
      schema: { data: orderSchema },
      changes: getOrderSubject,
      replaces: ['sendFeedback'],
      carry: addOlderAnswers,
    }),
});

/** Says what the customer keeps of a box. The answer is the order with its new figures. */
export const sendFeedback = {
  ...send,
  epics: [
    ...send.epics,
    // Refused, as when the box was paid for on another phone.
    makeRefusedEpic(send.types, ({ data: { orderId } }: Feedback) => [
      order.creators.fetch({ data: { orderId } }),
    ]),
  ],
  selectors: {
    ...send.selectors,
    /** The stored order is the one that the latest send brought back. */
    selectIsAnswered: (state: AppState) => {
      const { data, loading, error } = send.selectors.selectState(state) ?? {};
      return !!data?.data && !loading && !error;
    },
  },
};

const findPayment = findInOrder(({ state = '' }) => !ORDER_WITH_CUSTOMER_STATUSES.includes(state));

/** Ends a box of which nothing goes back. */
export const orderKeepAll = createFetchSlice('orderKeepAll', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: endpoints.orderKeepAll,
      changes: getOrderSubject,
      // Once the customer has changed their mind, a new try would pay for what they send back.
      findOutcome: async (data, state) =>
        (await findPayment(data)) ??
        (feedback.selectors.selectKeepsAll(state, data.orderId)
          ? undefined
          : { ok: false, problem: CANCEL_ERROR }),
    }),
});

/** A box goes back in one way: the last that was chosen. To choose it twice does no harm. */
const BOOKING = { changes: getOrderSubject, replaces: ['requestPickUp', 'requestDropOff'] };

export const requestPickUp = createFetchSlice('requestPickUp', {
  createEpics: types => createFetchEpics({ types, endpoint: endpoints.requestPickUp, ...BOOKING }),
});

/** Names the place where the customer hands the box in. */
export const requestDropOff = createFetchSlice('requestDropOff', {
  createEpics: types => createFetchEpics({ types, endpoint: endpoints.dropOff, ...BOOKING }),
});

const findReport = findInOrder(({ state }) => state === ORDER_STATUSES.PICKUP_MISSED);

const report = createFetchSlice('pickupMissed', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: endpoints.pickupMissed,
      changes: orderId => getOrderSubject({ orderId }),
      findOutcome: orderId => findReport({ orderId }),
    }),
});

/** Reports that the courier did not come. */
export const pickupMissed = {
  ...report,
  selectors: {
    ...report.selectors,
    selectSuccess: (state: AppState) => report.selectors.selectData(state)?.success === true,
  },
};
