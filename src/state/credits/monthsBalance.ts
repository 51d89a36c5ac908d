import { fetchEarningsHistory } from '@/api/endpoints/credits';
import type { MonthEarnings } from '@/api/records/credits';
import { formatAmount } from '@/utils/money';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { toDollars } from './scaledAmounts';

const slice = createFetchSlice('monthsBalance', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchEarningsHistory }),
});

const { selectData } = slice.selectors;

const ZERO = { amount: 0, scale: 0 };
const today = new Date();
const ZERO_MONTH: MonthEarnings = {
  month: `${today.getFullYear()}-${String(today.getMonth() + 1).padStart(2, '0')}`,
  sales: ZERO,
  engagment: ZERO,
  summary: ZERO,
};
const NO_EARNINGS = [ZERO_MONTH];

/** What a creator earned, by month and in total. */
export const monthsBalance = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectItems: (state: AppState) => selectData(state)?.data?.earnings ?? NO_EARNINGS,
    selectFormattedAmount: (state: AppState) =>
      formatAmount(toDollars(selectData(state)?.data?.totalEarnings)),
    selectUnfetched: (state: AppState) => !selectData(state),
  },
};
