import { fetchEarningPost } from '@/api/endpoints/credits';
import type { PostEarningsStats } from '@/api/records/credits';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('postStats', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchEarningPost }),
  getGroupKey: ({ id }) => id,
});

const { selectItem, selectItemError } = slice.selectors;

const from =
  <Result>(read: (stats: PostEarningsStats) => Result) =>
  (state: AppState, postId: string) =>
    read(selectItem(state, postId)?.data ?? {});

/** How each of a creator's posts did, and what it earned, by the post's id. */
export const postStats = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectIsUnfetched: (state: AppState, postId: string) =>
      !selectItem(state, postId) && !selectItemError(state, postId),
    selecNonUniqueViewsTotal: from(stats => stats.nonUniqueViewsTotal),
    selectProductAddedToCart: from(stats => stats.productAddedToCartTotal),
    selectTotalSales: from(stats => stats.earningsTotal?.sales),
    selectTotalEngagment: from(stats => stats.earningsTotal?.engagment),
    selectTotalEarning: from(stats => stats.earningsTotal?.summary),
    selectCurrentMonthEarning: from(stats => stats.earningsMonthly?.at(-1)?.summary),
    selectFirst30DayEngangment: from(
      stats => stats.uniqueViewsAboveTresholdSpecial?.first30Days?.above3seconds,
    ),
    selectViewsAbove3Seconds: from(stats => stats.uniqueViewsAboveTresholdTotal?.above3seconds),
    selectViewsAbove50Percent: from(stats => stats.uniqueViewsAboveTresholdTotal?.above50percent),
  },
};
