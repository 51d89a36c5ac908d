/*
 * Shows creators what their looks have earned: the balance, the months, and the figures for each
 * look. The sums are worked out by the world's earnings and post functions, and the handlers put
 * them into the shape of the answer. Each route starts from the signed-in account and so covers
 * that person's own looks alone.
 */
import type {
  BalanceAnswer,
  EarningsHistoryAnswer,
  EarningsPostsAnswer,
  PostEarningsStats,
} from '@/api/records/credits';
import type { LookRecord } from '../../builders/aPost';
import { Refusal } from '../../http/refusal';
import { type Route, readQuery, route, signedIn } from '../../http/route';
import {
  findPendingPayout,
  getBalance,
  getTotalEarnings,
  listMonths,
  listOwnLooks,
} from '../../world/credits/earnings';
import { getPostStats, toDollars } from '../../world/credits/postStats';
import { showLook } from '../../world/world';
import { pageWithNext } from '../paging';

/**
 * Only createdAt sorts by date. Any other word, or none, sorts by views, and a look without views
 * counts as 0.
 */
const rank = ({ views = 0, createdAt = '' }: LookRecord, sort: string) =>
  sort === 'createdAt' ? Date.parse(createdAt) : views;

export const earningsRoutes: readonly Route[] = [
  route('GET /analytics/creator/earnings/my-balance/v1', (call): BalanceAnswer => {
    const account = signedIn(call);
    return {
      data: {
        balance: toDollars(getBalance(call.world, account)),
        balancePending: findPendingPayout(call.world, account)?.value,
      },
    };
  }),
  route('GET /analytics/creator/earnings/history/v1', (call): EarningsHistoryAnswer => {
    const account = signedIn(call);
    return {
      data: {
        earnings: listMonths(call.world, account),
        totalEarnings: toDollars(getTotalEarnings(call.world, account)),
      },
    };
  }),
  route('GET /analytics/creator/earnings/posts/v1', (call): EarningsPostsAnswer => {
    const { world } = call;
    const account = signedIn(call);
    const sort = readQuery(call, 'sort');
    // The greatest rank comes first: the newest look or the one with the most views. The sort
    // works in place on the array that listOwnLooks returns.
    const looks = listOwnLooks(world, account).sort((a, b) => rank(b, sort) - rank(a, sort));
    // The page is cut after sorting, so the order runs on across pages.
    const { data, isLast, nextPage } = pageWithNext(call, looks);
    return {
      data: data.map(look => ({
        ...showLook(world, account, look),
        earnings: getPostStats(world, look).earningsTotal?.summary,
      })),
      meta: { url: isLast ? null : `sort=${encodeURIComponent(sort)}&page=${nextPage}` },
    };
  }),
  route('GET /analytics/creator/earnings/posts/:id/v1', (call): { data: PostEarningsStats } => {
    // Searching the customer's own looks alone means that another person's look gets the same 404
    // as one that does not exist.
    const look = listOwnLooks(call.world, signedIn(call)).find(({ _id }) => _id === call.values.id);
    if (!look) {
      throw new Refusal(404, 'PO404', 'You have no such look.');
    }
    return { data: getPostStats(call.world, look) };
  }),
];
