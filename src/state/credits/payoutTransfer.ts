import { payout } from '@/api/endpoints/credits';
import { createFetchEpics, createFetchSlice, noRetryStrategy } from '../kit';

/** Pays out what a creator earned. One whose answer got lost may have been paid: it is never repeated. */
export const payoutTransfer = createFetchSlice('payoutTransfer', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: payout, retryStrategy: noRetryStrategy }),
});
