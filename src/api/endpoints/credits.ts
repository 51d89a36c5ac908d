/*
 * Redeems gift cards, reads a creator's earnings and handles payouts. Most single records come
 * inside `data`, which `inData` describes; the gift, payout and list answers have shapes of their
 * own.
 */
import { api, path, withPage } from '../client';
import { inData } from '../records/common';
import {
  balance,
  earningsHistory,
  earningsPostsAnswer,
  giftAnswer,
  type PayoutBody,
  payoutAnswer,
  payoutsAnswer,
  payoutTarget,
  postEarningsStats,
} from '../records/credits';
import type { PostId } from '../records/posts';

/** `credits`: the dollars that the card was worth. */
export const redeemGiftCard = ({ code }: { code: string }) =>
  api.expecting(giftAnswer).post(path`/api/v2/gift/redeem/${code}`);

/**
 * The path has no leading slash, yet the request goes to `/analytics/...` under the base URL.
 */
export const fetchMyBalance = () =>
  api.expecting(inData(balance)).get('analytics/creator/earnings/my-balance/v1');

export const fetchEarningsHistory = (query?: object) =>
  api.expecting(inData(earningsHistory)).get('analytics/creator/earnings/history/v1', query);

/** `url`, the server's query text for the next page, says all that there is to ask. */
export const fetchEarningsPosts = ({ url, ...query }: { url?: string | null; sort: string }) =>
  api
    .expecting(earningsPostsAnswer)
    .get(withPage('analytics/creator/earnings/posts/v1', url), url ? undefined : query);

export const fetchEarningPost = ({ id }: { id: PostId }) =>
  api.expecting(inData(postEarningsStats)).get(path`analytics/creator/earnings/posts/${id}/v1`);

export const fetchPayoutTargetDetails = () =>
  api.expecting(inData(payoutTarget)).get('/shop/payouts/payout-target/details/v1');

export const payout = (body: PayoutBody) =>
  api.expecting(payoutAnswer).post('/shop/payouts/payout/v1', body);

/**
 * Takes a page number, unlike `fetchEarningsPosts`, which continues from the text that the server
 * gave.
 */
export const fetchPayoutsList = (query: { limit: number; page: number }) =>
  api.expecting(payoutsAnswer).get('/shop/payouts/list/v1', query);
