import { api, path, withPage } from '../client';
import type {
  BalanceAnswer,
  EarningsHistoryAnswer,
  EarningsPostsAnswer,
  PayoutAnswer,
  PayoutBody,
  PayoutsAnswer,
  PayoutTargetRecord,
  PostEarningsStats,
} from '../records/earnings';
import type { PostId } from '../records/post';

/** `credits`: the dollars that the card was worth. */
export const redeemGiftCard = ({ code }: { code: string }) =>
  api.post<{ credits?: number }>(path`/api/v2/gift/redeem/${code}`);

export const fetchMyBalance = () =>
  api.get<BalanceAnswer>('analytics/creator/earnings/my-balance/v1');

export const fetchEarningsHistory = (query?: object) =>
  api.get<EarningsHistoryAnswer>('analytics/creator/earnings/history/v1', query);

/** `url`, the server's query text for the next page, says all that there is to ask. */
export const fetchEarningsPosts = ({ url, ...query }: { url?: string | null; sort: string }) =>
  api.get<EarningsPostsAnswer>(
    withPage('analytics/creator/earnings/posts/v1', url),
    url ? undefined : query,
  );

export const fetchEarningPost = ({ id }: { id: PostId }) =>
  api.get<{ data: PostEarningsStats }>(path`analytics/creator/earnings/posts/${id}/v1`);

export const fetchPayoutTargetDetails = () =>
  api.get<{ data: PayoutTargetRecord }>('/shop/payouts/payout-target/details/v1');

export const payout = (body: PayoutBody) => api.post<PayoutAnswer>('/shop/payouts/payout/v1', body);

export const fetchPayoutsList = (query: { limit: number; page: number }) =>
  api.get<PayoutsAnswer>('/shop/payouts/list/v1', query);
