import { createSelector } from 'reselect';
import { fetchEarningsHistory } from '@/api/endpoints/credits';
import type { MonthEarnings } from '@/api/records/earnings';
import { formatAmount } from '@/utils/money';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { toDollars } from './scaledAmounts';

const slice = createFetchSlice('monthsBalance', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchEarningsHistory }),
});

const { selectData, selectError } = slice.selectors;

const ZERO = { amount: 0, scale: 0 };
const today = new Date();
const ZERO_MONTH: MonthEarnings = {
  month: `${today.getFullYear()}-${String(today.getMonth() + 1).padStart(2, '0')}`,
  sales: ZERO,
  engagment: ZERO,
  summary: ZERO,
};

/** What a creator earned, by month and in total. */
export const monthsBalance = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectItems: createSelector(
      (state: AppState) => selectData(state)?.data?.earnings,
      months => (Array.isArray(months) ? months.filter(Boolean) : [ZERO_MONTH]),
    ),
    selectFormattedAmount: (state: AppState) =>
      formatAmount(toDollars(selectData(state)?.data?.totalEarnings)),
    selectUnfetched: (state: AppState) => !selectData(state) && !selectError(state),
  },
};
