import type {
  BalanceAnswer,
  EarningsHistoryAnswer,
  EarningsPostsAnswer,
  PayoutAnswer,
  PayoutRecord,
  PayoutsAnswer,
  PayoutTargetRecord,
  PostEarningsStats,
} from '../records/earnings';
import { scaledAmount } from './common';
import { post } from './content';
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
} from './shape';

const amount = or(scaledAmount, { amount: 0, scale: 0 });

const earningsFields = { sales: amount, engagment: amount, summary: scaledAmount };

export const giftAnswer = record<{ credits?: number }>({ credits: number });

export const balance = record<BalanceAnswer['data']>({
  balance: scaledAmount,
  balancePending: anything,
});

export const earningsHistory = record<EarningsHistoryAnswer['data']>({
  earnings: list(record({ ...earningsFields, month: needed(date) })),
  totalEarnings: scaledAmount,
});

export const earningsPostsAnswer = record<EarningsPostsAnswer>({
  data: listOrEmpty(post),
  meta: record({ url: nullable(text) }),
});

export const postEarningsStats = record<PostEarningsStats>({
  nonUniqueViewsTotal: number,
  productAddedToCartTotal: number,
  earningsTotal: record(earningsFields),
  earningsMonthly: list(record({ month: date, summary: amount })),
  uniqueViewsAboveTresholdSpecial: record({ first30Days: record({ above3seconds: number }) }),
  uniqueViewsAboveTresholdTotal: record({ above3seconds: number, above50percent: number }),
});

export const payoutTarget = record<PayoutTargetRecord>({
  link: text,
  status: text,
  paymentMethodDetails: record({ type: text, bankName: text, last4: text, cardBrand: text }),
});

export const payoutAnswer = record<PayoutAnswer>({
  data: record({ value: record({ amount: nullable(number) }) }),
});

const payout = record<PayoutRecord>({
  status: needed(text),
  destination: needed(text),
  value: needed(scaledAmount),
  balanceAfterPayout: scaledAmount,
  errorMessage: text,
  createdAt: needed(date),
  updatedAt: date,
});

export const payoutsAnswer = record<PayoutsAnswer>({
  data: listOrEmpty(payout),
  meta: record({ limit: number, page: number, isLast: flag }),
});
