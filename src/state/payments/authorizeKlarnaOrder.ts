import { authorizeKlarnaOrder as authorize } from '@/api/endpoints/payments';
import { type AppState, createFetchEpics, createFetchSlice, noRetryStrategy } from '../kit';

const slice = createFetchSlice('authorizeKlarnaOrder', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: authorize, retryStrategy: noRetryStrategy }),
});

/** Hands the server the token with which Klarna pays an order. */
export const authorizeKlarnaOrder = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectSuccess: (state: AppState) => slice.selectors.selectData(state)?.success === true,
  },
};
