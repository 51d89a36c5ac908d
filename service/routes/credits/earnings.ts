import type {
  BalanceAnswer,
  Earnings,
  EarningsHistoryAnswer,
  EarningsPostsAnswer,
  PostEarningsStats,
} from '@/api/records/earnings';
import { type Route, route } from '../../http/route';

const NOTHING = { amount: 0, scale: 2 };
const NO_EARNINGS: Earnings = { sales: NOTHING, engagment: NOTHING, summary: NOTHING };

export const earningsRoutes: readonly Route[] = [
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
];
