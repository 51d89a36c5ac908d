import { fetchCartPaymentMethods, fetchPaymentMethods } from '@/api/endpoints/payments';
import type { PaymentMethodsAnswer } from '@/api/records/payments';
import { PAYMENT_METHOD_CODES } from '../account/paymentMethodCodes';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { orderPrecalculation } from './orderPrecalculation';

const { NATIVE, KLARNA, CREDIT_CARD_INSTANT } = PAYMENT_METHOD_CODES;

type Answer = PaymentMethodsAnswer | null | undefined;

const NO_METHODS: PaymentMethodsAnswer['data'] = [];

const readMethods = (answer: Answer) => answer?.data ?? NO_METHODS;
const lists = (answer: Answer, code: string) =>
  readMethods(answer).some(method => method?.code === code);

const ofAccount = createFetchSlice('paymentMethods', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchPaymentMethods }),
});

/** The ways to pay that the account has. */
export const paymentMethods = {
  ...ofAccount,
  selectors: {
    ...ofAccount.selectors,
    selectNativeEnabled: (state: AppState) => lists(ofAccount.selectors.selectData(state), NATIVE),
    selectKlarnaEnabled: (state: AppState) => lists(ofAccount.selectors.selectData(state), KLARNA),
    selectIsFetched: (state: AppState) => !!ofAccount.selectors.selectData(state),
  },
};

const ofCart = createFetchSlice('cartPaymentMethods', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchCartPaymentMethods, switchMap: true }),
});

/** Neither the pay sheet nor Klarna can take a payment of nothing. */
const selectCanPayWith = (code: string) => (state: AppState) =>
  lists(ofCart.selectors.selectData(state), code) &&
  !orderPrecalculation.selectors.selectHasFullDiscount(state);

/** The ways in which the cart may be paid. */
export const cartPaymentMethods = {
  ...ofCart,
  selectors: {
    ...ofCart.selectors,
    selectPaymentMethods: (state: AppState) => readMethods(ofCart.selectors.selectData(state)),
    selectNativeForCartAvailable: selectCanPayWith(NATIVE),
    selectKlarnaForCartAvailable: selectCanPayWith(KLARNA),
    selectIsCcInstant: (state: AppState) =>
      lists(ofCart.selectors.selectData(state), CREDIT_CARD_INSTANT),
  },
};
