import {
  anything,
  date,
  flag,
  list,
  listOrEmpty,
  needed,
  nullable,
  number,
  or,
  record,
  text,
  type ValueOf,
  word,
} from '../shape';
import { scaledAmount } from './common';
import { post } from './content';

export const giftAnswer = record({ credits: number });

const amount = or(scaledAmount, { amount: 0, scale: 0 });

const earningsFields = {
  sales: amount,
  /** From views and votes. The server spells it so. */
  engagment: amount,
  summary: scaledAmount,
};

const monthEarnings = record({
  ...earningsFields,
  /** yyyy-MM. */
  month: needed(date),
});
export type MonthEarnings = ValueOf<typeof monthEarnings>;

export const earningsHistory = record({
  earnings: list(monthEarnings),
  totalEarnings: scaledAmount,
});
export type EarningsHistoryAnswer = { data: ValueOf<typeof earningsHistory> };

export const balance = record({
  balance: scaledAmount,
  /** There while a payout is under way. */
  balancePending: anything,
});
export type BalanceAnswer = { data: ValueOf<typeof balance> };

export const earningsPostsAnswer = record({
  data: listOrEmpty(post),
  /** `url` is the next page's query text. */
  meta: record({ url: nullable(text) }),
});
export type EarningsPostsAnswer = ValueOf<typeof earningsPostsAnswer>;

export const postEarningsStats = record({
  nonUniqueViewsTotal: number,
  productAddedToCartTotal: number,
  earningsTotal: record(earningsFields),
  /** The last is the current month. */
  earningsMonthly: list(record({ month: date, summary: amount })),
  uniqueViewsAboveTresholdSpecial: record({ first30Days: record({ above3seconds: number }) }),
  uniqueViewsAboveTresholdTotal: record({ above3seconds: number, above50percent: number }),
});
export type PostEarningsStats = ValueOf<typeof postEarningsStats>;

/** The account that a creator is paid out to. */
export const payoutTarget = record({
  /** The web page where the creator sets the account up. */
  link: text,
  /** "READY_FOR_PAYOUTS" when money can go there. */
  status: text,
  paymentMethodDetails: record({
    type: word<'card' | 'bank'>(),
    bankName: text,
    last4: text,
    cardBrand: text,
  }),
});
export type PayoutTargetRecord = ValueOf<typeof payoutTarget>;

type PayoutDestination = 'STRIPE' | 'MIVO_CREDITS';

/** `amount`: dollars, with at most two decimals. */
export type PayoutBody = { amount: number; destination: PayoutDestination };

/** Only an answer with the amount means that money was paid out. */
export const payoutAnswer = record({
  data: record({ value: record({ amount: nullable(number) }) }),
});
export type PayoutAnswer = ValueOf<typeof payoutAnswer>;

const payout = record({
  status: needed(word<'PAYOUT_IN_PROGRESS' | 'PAYOUT_SENT' | 'PAYOUT_ERROR'>()),
  destination: needed(word<PayoutDestination>()),
  value: needed(scaledAmount),
  balanceAfterPayout: scaledAmount,
  errorMessage: text,
  createdAt: needed(date),
  updatedAt: date,
});
export type PayoutRecord = ValueOf<typeof payout>;

export const payoutsAnswer = record({
  data: listOrEmpty(payout),
  meta: record({ limit: number, page: number, isLast: flag }),
});
export type PayoutsAnswer = ValueOf<typeof payoutsAnswer>;
