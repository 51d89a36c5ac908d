import { randomUUID } from 'node:crypto';
import type { MonthEarnings, PayoutRecord, PayoutTargetRecord } from '@/api/records/credits';
import type { Account } from '../accounts';
import type { World } from '../world';
import { getPostStats, toDollars } from './postStats';

/** So long a bank transfer is under way. A real one takes days; here nobody should wait for that. */
export const TRANSFER_TIME = 60_000;

/** What the service keeps of a creator's money. All amounts have the scale 2. */
export type Purse = {
  /** The months before this one, newest first. */
  closedMonths: MonthEarnings[];
  /** Newest first. */
  payouts: PayoutRecord[];
  /** Absent until the payout account is set up. */
  bank?: PayoutTargetRecord['paymentMethodDetails'];
  /** Stands in the address of the account's page, which opens without a sign-in. */
  pageKey: string;
};

export const createPurse = (): Purse => ({ closedMonths: [], payouts: [], pageKey: randomUUID() });

const addUp = (amounts: readonly ({ amount: number } | undefined)[]) =>
  amounts.reduce((sum, value) => sum + (value?.amount ?? 0), 0);

export const aMonth = (date: Date, sales: number, engagement: number): MonthEarnings => ({
  month: date.toISOString().slice(0, 7),
  sales: toDollars(sales),
  engagment: toDollars(engagement),
  summary: toDollars(sales + engagement),
});

export const listOwnLooks = ({ looks }: World, { user }: Account) =>
  looks.filter(look => look.user?._id === user._id);

/** Newest first. This month's earnings are those of the creator's looks. */
export const listMonths = (world: World, account: Account) => {
  const totals = listOwnLooks(world, account).map(look => getPostStats(world, look).earningsTotal);
  const sales = addUp(totals.map(total => total?.sales));
  const engagement = addUp(totals.map(total => total?.engagment));
  return [
    aMonth(new Date(world.clock.now()), sales, engagement),
    ...world.purse(account).closedMonths,
  ];
};

/** In cents. */
export const getTotalEarnings = (world: World, account: Account) =>
  addUp(listMonths(world, account).map(({ summary }) => summary));

/** The payouts as they stand now: bank transfers arrive with time. */
export const listPayouts = ({ clock, purse }: World, account: Account) => {
  const { payouts } = purse(account);
  for (const payout of payouts) {
    const arrival = Date.parse(payout.createdAt) + TRANSFER_TIME;
    if (payout.status === 'PAYOUT_IN_PROGRESS' && arrival <= clock.now()) {
      payout.status = 'PAYOUT_SENT';
      payout.updatedAt = new Date(arrival).toISOString();
    }
  }
  return payouts;
};

export const findPendingPayout = (world: World, account: Account) =>
  listPayouts(world, account).find(({ status }) => status === 'PAYOUT_IN_PROGRESS');

/** In cents. A payout that failed took nothing. */
export const getBalance = (world: World, account: Account) => {
  const paid = listPayouts(world, account).filter(({ status }) => status !== 'PAYOUT_ERROR');
  return getTotalEarnings(world, account) - addUp(paid.map(({ value }) => value));
};
