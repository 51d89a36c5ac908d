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
} from '../shape';
import { type ScaledAmount, scaledAmount } from './common';
import { post } from './content';
import type { PostRecord } from './posts';

/** The server spells it "engagment". */
type Earnings = { sales: ScaledAmount; engagment: ScaledAmount; summary?: ScaledAmount };

/** `month`: yyyy-MM. */
export type MonthEarnings = Earnings & { month: string };

export type EarningsHistoryAnswer = {
  data: { earnings?: MonthEarnings[]; totalEarnings?: ScaledAmount };
};

/** `balancePending` is there while a payout is under way. */
export type BalanceAnswer = { data: { balance?: ScaledAmount; balancePending?: unknown } };

/** `url` is the next page's query text. */
export type EarningsPostsAnswer = { data: PostRecord[]; meta?: { url?: string | null } };

export type PostEarningsStats = {
  nonUniqueViewsTotal?: number;
  productAddedToCartTotal?: number;
  earningsTotal?: Earnings;
  /** The last is the current month. */
  earningsMonthly?: { month?: string; summary: ScaledAmount }[];
  uniqueViewsAboveTresholdSpecial?: { first30Days?: { above3seconds?: number } };
  uniqueViewsAboveTresholdTotal?: { above3seconds?: number; above50percent?: number };
};

/** The account that a creator is paid out to. */
export type PayoutTargetRecord = {
  /** The web page where the creator sets the account up. */
  link?: string;
  /** "READY_FOR_PAYOUTS" when money can go there. */
  status?: string;
  paymentMethodDetails?: {
    type?: 'card' | 'bank';
    bankName?: string;
    last4?: string;
    cardBrand?: string;
  };
};

type PayoutDestination = 'STRIPE' | 'MIVO_CREDITS';

/** `amount`: dollars, with at most two decimals. */
export type PayoutBody = { amount: number; destination: PayoutDestination };

/** Only an answer with the amount means that money was paid out. */
export type PayoutAnswer = { data?: { value?: { amount?: number | null } } };

export type PayoutRecord = {
  status: 'PAYOUT_IN_PROGRESS' | 'PAYOUT_SENT' | 'PAYOUT_ERROR';
  destination: PayoutDestination;
  value: ScaledAmount;
  balanceAfterPayout?: ScaledAmount;
  errorMessage?: string;
  createdAt: string;
  updatedAt?: string;
};

export type PayoutsAnswer = {
  data: PayoutRecord[];
  meta?: { limit?: number; page?: number; isLast?: boolean };
};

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
