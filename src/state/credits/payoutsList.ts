import { fetchPayoutsList } from '@/api/endpoints/credits';
import type { PayoutRecord } from '@/api/records/credits';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const DEFAULT_LIMIT = 10;
const NO_PAYOUTS: readonly PayoutRecord[] = [];

const slice = createFetchSlice('payoutsList', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchPayoutsList,
      fetchMore: true,
      reads: 'me/payout',
      // A page that an earlier visit asked for would leave a gap in the list that starts over.
      droppedBy: [types.FETCH],
    }),
});

const selectPaging = (state: AppState) => slice.selectors.selectData(state)?.meta;
const selectPage = (state: AppState) => selectPaging(state)?.page;

/** A creator's past payouts, in numbered pages. */
export const payoutsList = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectData: (state: AppState) => slice.selectors.selectData(state)?.data ?? NO_PAYOUTS,
    selectLimit: (state: AppState) => selectPaging(state)?.limit ?? DEFAULT_LIMIT,
    selectIsLast: (state: AppState) => selectPaging(state)?.isLast ?? true,
    selectPage,
    selectNextPage: (state: AppState) => (selectPage(state) ?? 0) + 1,
  },
};
