/*
 * Redeems gift cards into an account's credit, and answers the questions about creator earnings
 * and payouts with fixed empty values. Only the gift card route reads or changes the world. The
 * others give zeros and empty lists, and a request for a payout is refused each time.
 */
import type {
  BalanceAnswer,
  Earnings,
  EarningsHistoryAnswer,
  EarningsPostsAnswer,
  PayoutsAnswer,
  PayoutTargetRecord,
  PostEarningsStats,
} from '@/api/records/earnings';
import { Refusal } from '../../http/refusal';
import { type Route, route, signedIn } from '../../http/route';

/** Each of these codes is worth so many dollars, once for each customer. */
const GIFT_CARDS: Readonly<Record<string, number>> = { GIFT10: 10, GIFT25: 25 };

/**
 * This one object is shared by several answers, so nothing may change it in place.
 */
const NOTHING = { amount: 0, scale: 2 };
const NO_EARNINGS: Earnings = { sales: NOTHING, engagment: NOTHING, summary: NOTHING };

export const creditRoutes: readonly Route[] = [
  route('POST /api/v2/gift/redeem/:code', call => {
    const account = signedIn(call);
    // Codes are compared and remembered in capitals, so "gift10" and "GIFT10" are the same card.
    const code = call.values.code.toUpperCase();
    const credits = GIFT_CARDS[code];
    const used = call.world.giftCards(account);
    // An unknown code has no worth, and it gets the same refusal as one this customer has used.
    if (!credits || used.has(code)) {
      throw new Refusal(400, 'GC001', 'This gift card is not valid.');
    }
    used.add(code);
    const { user } = account;
    // Both sums grow by the card's worth, and a missing one counts as 0. With a credit of 5 and a
    // total of 40, GIFT25 makes them 30 and 65.
    user.credit = (user.credit ?? 0) + credits;
    user.totalCredits = (user.totalCredits ?? 0) + credits;
    return { credits };
  }),

  route(
    'GET /analytics/creator/earnings/my-balance/v1',
    (): BalanceAnswer => ({
      data: { balance: NOTHING },
    }),
  ),
  route(
    'GET /analytics/creator/earnings/history/v1',
    (): EarningsHistoryAnswer => ({
      data: { earnings: [], totalEarnings: NOTHING },
    }),
  ),
  route('GET /analytics/creator/earnings/posts/v1', (): EarningsPostsAnswer => ({ data: [] })),
  route('GET /analytics/creator/earnings/posts/:id/v1', (): { data: PostEarningsStats } => ({
    data: { nonUniqueViewsTotal: 0, earningsTotal: NO_EARNINGS, earningsMonthly: [] },
  })),

  route('GET /shop/payouts/payout-target/details/v1', (): { data: PayoutTargetRecord } => ({
    data: {},
  })),
  route('POST /shop/payouts/payout/v1', () => {
    throw new Refusal(409, 'PY001', 'There is nothing to pay out yet.');
  }),
  route('GET /shop/payouts/list/v1', (): PayoutsAnswer => ({ data: [], meta: { isLast: true } })),
];
