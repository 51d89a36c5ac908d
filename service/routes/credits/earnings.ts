import type {
  BalanceAnswer,
  EarningsHistoryAnswer,
  EarningsPostsAnswer,
  PostEarningsStats,
} from '@/api/records/earnings';
import { Refusal } from '../../http/refusal';
import { type Route, route, signedIn } from '../../http/route';
import { getPostStats } from '../../world/credits/postStats';

const NOTHING = { amount: 0, scale: 2 };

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
  route('GET /analytics/creator/earnings/posts/:id/v1', (call): { data: PostEarningsStats } => {
    const author = signedIn(call).user._id;
    const look = call.world.looks.find(
      ({ _id, user }) => _id === call.values.id && user?._id === author,
    );
    if (!look) {
      throw new Refusal(404, 'PO404', 'You have no such look.');
    }
    return { data: getPostStats(call.world, look) };
  }),
];
