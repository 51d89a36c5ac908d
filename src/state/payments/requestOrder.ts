import { requestOrder as sendOrder } from '@/api/endpoints/orders';
import { type AppState, createFetchEpics, createFetchSlice, noRetryStrategy } from '../kit';
import { KLARNA_CATEGORIES } from './constants';

const slice = createFetchSlice('requestOrder', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: sendOrder, retryStrategy: noRetryStrategy }),
});

const selectPaymentIntent = (state: AppState) => slice.selectors.selectData(state)?.paymentIntent;

/** Places an order. It is never sent again by itself: one that got no answer may exist all the same. */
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
