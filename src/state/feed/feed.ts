/*
 * Keeps the public feed as a list of post ids and offers the selectors that read it. The answers
 * of fetchFeed are normalized with postSchema, which leaves ids in the list, and are stored under
 * the access they were asked with. The selectors added here read the 'public' group alone, and
 * those for the shown post combine it with the position that the swiper slice holds. Votes cast in
 * other decks reach the list through the extra reducer.
 */
import { weakMapMemoize } from 'reselect';
import type { FeedAnswer, FeedBody } from '@/api/records/posts';
import { CONNECTION_ERRORS, type ServerError } from '@/api/responses';
import { postSchema } from '../entities/schemas';
import { type Action, type AppState, createFetchEpics, createFetchSlice } from '../kit';
import { createListSelectors } from '../kit/listSelectors';
import { FEED_TYPES, INITIAL_TEMPLATE_NEXT_PAGE_PARAMS } from './constants';
import { fetchFeed } from './fetchFeed';
import { swiper } from './swiper';
import { vote } from './vote';
import type { VotePayload } from './votes';

/**
 * A page as it stands in the state: the server's answer with ids in place of the posts.
 */
export type FeedPage = Omit<FeedAnswer, 'data'> & { data: string[] };

const { PUBLIC } = FEED_TYPES;

const slice = createFetchSlice('feed', {
  getGroupKey: ({ access }: FeedBody) => access,
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchFeed,
      schema: { data: [postSchema] },
      fetchMore: true,
      switchMap: true,
      // A further page of the old feed would stand behind the new one.
      droppedBy: [types.FETCH],
    }),
  extendReducer: () => ({
    // A post voted on in another deck does not come up again further down the feed.
    [vote.types.VOTE]: ({ data }, { payload }: Action<VotePayload>) => {
      const page = data?.[PUBLIC];
      // A vote in the public deck itself must not shorten the list, because the shown post is
      // found by its index.
      if (!page?.data || !payload?.access || payload.access === PUBLIC) {
        return undefined;
      }
      // Everything up to feedPosition stays, so the index still points at the same post. With a,
      // p, b, p and position 1, the p at index 1 stays and the one at index 3 goes.
      const items = page.data.filter((id, i) => id !== payload.id || i <= payload.feedPosition);
      // A new page object is made only if something was taken out; otherwise memoized selectors
      // keep their results.
      return items.length < page.data.length
        ? { data: { ...data, [PUBLIC]: { ...page, data: items } } }
        : undefined;
    },
  }),
});

const selectPage = (state: AppState) => slice.selectors.selectItem(state, PUBLIC);
const selectError = (state: AppState) => slice.selectors.selectItemError(state, PUBLIC);
const selectServerError = (state: AppState) =>
  selectError(state) as (ServerError & { data?: { id?: string } }) | undefined;
const { selectItems, ...listSelectors } = createListSelectors(selectPage, selectError);

/**
 * Undefined when the position is past the end of the list.
 */
const selectActiveItem = (state: AppState) =>
  selectItems(state)[swiper.selectors.selectPosition(state)];

/**
 * Position 0 gives a start of -1, which slice would count from the end, so the whole list is
 * returned instead. Position 3 gives the list from index 2. The same list and start yield the same
 * array again.
 */
const getFrom = weakMapMemoize((items: readonly string[], start: number) =>
  start > 0 ? items.slice(start) : items,
);

/** The public feed: one growing list of posts. */
export const feed = {
  ...slice,
  selectors: {
    ...slice.selectors,
    ...listSelectors,
    selectItems,
    selectIsLoading: (state: AppState) => slice.selectors.selectItemLoading(state, PUBLIC),
    selectHasError: (state: AppState) => !!selectError(state),
    /** The last request has failed, and none is under way. */
    selectHasFailed: (state: AppState) =>
      !!selectError(state) && !slice.selectors.selectItemLoading(state, PUBLIC),
    selectErrorCode: (state: AppState) => selectServerError(state)?.code,
    selectErrorData: (state: AppState) => selectServerError(state)?.data,
    selectErrorConnection: (state: AppState) => CONNECTION_ERRORS.includes(selectError(state)),
    selectNewer: (state: AppState) => selectPage(state)?.newest,
    selectOlder: (state: AppState) => selectPage(state)?.oldest,
    selectTemplateHash: (state: AppState) => selectPage(state)?.templateHash,
    selectNextPageParams: (state: AppState) =>
      selectPage(state)?.nextPageParams ?? INITIAL_TEMPLATE_NEXT_PAGE_PARAMS,
    selectFeedId: (state: AppState) => selectPage(state)?.id,
    selectFeedKind: (state: AppState) => selectPage(state)?.meta?.kind ?? null,
    selectFeedVersion: (state: AppState) => selectPage(state)?.meta?.version ?? null,
    /** The post that the Feed shows. */
    selectActiveItem,
    selectIsSelectedOnFeed: (state: AppState, postId: string) => selectActiveItem(state) === postId,
    /** The list from the post before the shown one. */
    selectUnvotedItems: (state: AppState) =>
      getFrom(selectItems(state), swiper.selectors.selectPosition(state) - 1),
  },
};
