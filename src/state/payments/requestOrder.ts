import { fetchActiveOrders, requestOrder as sendOrder } from '@/api/endpoints/orders';
import type { OrderAnswer, OrderBody } from '@/api/records/orders';
import { type ApiResponse, getIsResponseOk } from '@/api/responses';
import { ORDER_LISTING_TIME } from '@/config/constants';
import { closetCart } from '../closet/closetCart';
import { type AppState, createFetchEpics, createFetchSlice, noRetryStrategy } from '../kit';
import { KLARNA_CATEGORIES } from './constants';
import { getOrderId, newOrder } from './newOrder';
import { fetchOrderToBe, findOrderChange } from './orderCheck';
import { cartPaymentMethods } from './paymentMethods';

/** Milliseconds between two looks for an order. */
export const ORDER_POLL_INTERVAL = 2000;

/** Not the server's own answer: a refusal to look would pass for one of the order. */
const UNKNOWN = { ok: false, problem: 'NETWORK_ERROR' };

/** Refuses an order that would not be what the customer has seen. */
const refuseChangedOrder = async (state: AppState): Promise<ApiResponse<never> | undefined> => {
  const response = await fetchOrderToBe();
  if (!getIsResponseOk(response)) {
    return UNKNOWN;
  }
  const code = findOrderChange(state, response.data);
  return code ? { ok: false, problem: 'CLIENT_ERROR', data: { code } as never } : undefined;
};

/**
 * Looks for an order whose answer was lost, for as long as the server may take to list it. Only then is
 * the cart worth a look: the order would have emptied it.
 */
const findOrder = async (
  { paymentMethodCode: method = 'cc', customBox }: OrderBody,
  state: AppState,
): Promise<ApiResponse<OrderAnswer> | undefined> => {
  const known = newOrder.selectors.selectKnown(state) ?? [];
  const doubtSince = newOrder.selectors.selectDoubtSince(state) ?? 0;
  // By a clock that nobody can put back or forward meanwhile.
  const deadline = performance.now() + doubtSince + ORDER_LISTING_TIME - Date.now();
  for (;;) {
    const rest = deadline - performance.now();
    const response = await fetchActiveOrders();
    if (!getIsResponseOk(response)) {
      return UNKNOWN;
    }
    const order = response.data.data.find(one => !known.includes(getOrderId(one) ?? ''));
    if (order) {
      const paid = { amount: 0, currency: '', clientSecret: '', status: 'succeeded' };
      const paymentIntent = { ...paid, method, orderId: getOrderId(order) ?? '' };
      return { ...response, data: { order, paymentIntent } };
    }
    if (rest <= 0) {
      return customBox ? undefined : refuseChangedOrder(state);
    }
    await new Promise(resolve => setTimeout(resolve, Math.min(rest, ORDER_POLL_INTERVAL)));
  }
};

const slice = createFetchSlice('requestOrder', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: sendOrder,
      retryStrategy: noRetryStrategy,
      // A change of the cart waits for the order, or it might become part of it. A box is no part of it.
      changes: ({ customBox }) => (customBox ? undefined : 'closet'),
      findOutcome: findOrder,
      // The cart may have changed on the server, and with it the ways to pay. While the order is in doubt,
      // it may have taken the cart: that is looked into first.
      fetchAgain: (_, state) =>
        newOrder.selectors.selectDoubtSince(state) === undefined
          ? [closetCart.creators.fetch(), cartPaymentMethods.creators.fetch()]
          : [],
    }),
});

const selectPaymentIntent = (state: AppState) => slice.selectors.selectData(state)?.paymentIntent;

/**
 * Places an order. It is never sent again by itself: one that got no answer may exist all the same, and
 * is looked for before the customer's next try.
 */
export const requestOrder = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectPaymentIntent,
    /** Cents. */
    selectAmount: (state: AppState) => selectPaymentIntent(state)?.amount,
    selectCurrency: (state: AppState) => selectPaymentIntent(state)?.currency,
    selectClientSecret: (state: AppState) => selectPaymentIntent(state)?.clientSecret,
    selectStatus: (state: AppState) => selectPaymentIntent(state)?.status,
    selectPaymentMethod: (state: AppState) => selectPaymentIntent(state)?.method,
    selectOrderId: (state: AppState) => selectPaymentIntent(state)?.orderId,
    selectKlarnaCategory: (state: AppState) =>
      selectPaymentIntent(state)?.options?.externalPaymentMethodCategory ??
      KLARNA_CATEGORIES.PAY_OVER_TIME,
  },
};
