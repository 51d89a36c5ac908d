import { fetchPaymentMethods, fetchUserCards } from '@/api/endpoints/payments';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

/** The cards that the customer has saved. */
export const cards = createFetchSlice('cards', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchUserCards }),
});

const methods = createFetchSlice('paymentMethods', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchPaymentMethods }),
});

/** The ways to pay that the account has. */
export const paymentMethods = {
  ...methods,
  selectors: {
    ...methods.selectors,
    selectIsFetched: (state: AppState) => !!methods.selectors.selectData(state),
  },
};
