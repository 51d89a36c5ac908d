import { payout } from '@/api/endpoints/credits';
import { type AppState, createFetchEpics, createFetchSlice, noRetryStrategy } from '../kit';

export const _destinationStripe = 'STRIPE';
export const _destinationMivoCredits = 'MIVO_CREDITS';

const slice = createFetchSlice('payoutTransfer', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: payout, retryStrategy: noRetryStrategy }),
});

const selectAmount = (state: AppState) => slice.selectors.selectData(state)?.data?.value?.amount;

/** Pays out what a creator earned. One whose answer got lost may have been paid: it is never repeated. */
export const payoutTransfer = {
  ...slice,
  selectors: {
    ...slice.selectors,
    /** The dollars that were paid out. */
    selectAmount,
    selectSuccess: (state: AppState) => selectAmount(state) != null,
  },
};
