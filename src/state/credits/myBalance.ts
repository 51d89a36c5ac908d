import { fetchMyBalance } from '@/api/endpoints/credits';
import { formatAmount } from '@/utils/money';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { toDollars } from './scaledAmounts';

const slice = createFetchSlice('myBalance', {
  createEpics: types =>
    createFetchEpics({ types, endpoint: fetchMyBalance, switchMap: true, reads: 'me/payout' }),
});

const { selectData } = slice.selectors;

const selectAmountAsFloat = (state: AppState) => toDollars(selectData(state)?.data?.balance);

/** What a creator can have paid out. */
export const myBalance = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectIsUnfetched: (state: AppState) => !selectData(state),
    /** A text with two decimals. */
    selectAmountAsFloat,
    selectFormattedAmount: (state: AppState) => formatAmount(selectAmountAsFloat(state)),
    selectCanPayout: (state: AppState) =>
      Number(selectAmountAsFloat(state)) > 0 && selectData(state)?.data?.balancePending == null,
  },
};
