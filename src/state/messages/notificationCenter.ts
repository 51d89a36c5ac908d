import { createSelector } from 'reselect';
import { fetchNotificationCenter } from '@/api/endpoints/messages';
import type { NotificationsAnswer } from '@/api/records/messages';
import { ACTIVITY_SECTION_TYPES } from '@/utils/activitySections';
import {
  type AppState,
  actionType,
  createFetchEpics,
  createFetchSlice,
  type ResultAction,
} from '../kit';
import { type Activity, activityLayout } from './activity';

type Entry = { id: string; read: boolean };
type Page<Item> = { data?: Item[]; meta?: NotificationsAnswer['meta'] } | null | undefined;

const getUnreadCount = (page: Page<Entry>) => page?.meta?.unreadCount ?? 0;

const markRead = <Item extends Entry>(
  page: Page<Item>,
  isMeant: (entry: Entry) => boolean,
  unreadCount = Math.max(0, getUnreadCount(page) - 1),
) => ({
  data: {
    ...page,
    data: (page?.data ?? []).map(entry => (isMeant(entry) ? { ...entry, read: true } : entry)),
    meta: { ...page?.meta, unreadCount },
  },
});

const slice = createFetchSlice('notificationCenter', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchNotificationCenter,
      schema: { data: [activityLayout] },
      fetchMore: true,
      reads: 'notifications',
      newestWins: true,
    }),
  extendReducer: () => ({
    [actionType('notificationCenterMarkAllAsRead', 'fetch')]: ({ data }) =>
      markRead(data, () => true, 0),
    [actionType('notificationCenterMarkAsRead', 'setData')]: (
      { data },
      { request }: ResultAction<unknown, { id: string }>,
    ) => markRead(data, ({ id }) => id === request.payload.id),
    [actionType('notificationCenterMarkAsReadByHash', 'setData')]: (
      { data },
      { payload }: ResultAction<Page<Entry>>,
    ) => markRead(data, ({ id }) => Boolean(payload.data?.data?.some(entry => entry.id === id))),
  }),
});

const { selectData: selectPage, selectError, selectLoading, selectLoadingMore } = slice.selectors;

const NO_ACTIVITIES: readonly Activity[] = [];

/** In the order in which they came. An entry that was refreshed meanwhile is there twice. */
const selectData = (state: AppState): readonly Activity[] =>
  selectPage(state)?.data ?? NO_ACTIVITIES;

const { TODAY, THIS_WEEK, EARLIER } = ACTIVITY_SECTION_TYPES;

/** The sections stand in the order of their latest activity, which may put "Earlier" first. */
const toSections = (activities: readonly Activity[]) => {
  const seen = new Set<string>();
  const latestFirst = activities
    .filter(({ id }) => !seen.has(id) && seen.add(id))
    .sort((a, b) => Number(a.refreshedAt < b.refreshedAt) - Number(a.refreshedAt > b.refreshedAt));
  const sections = new Map<string, Activity[]>();
  for (const activity of latestFirst) {
    const { title } = [TODAY, THIS_WEEK].find(({ match }) => match(activity.createdAt)) ?? EARLIER;
    sections.set(title, [...(sections.get(title) ?? []), activity]);
  }
  return [...sections].map(([title, data]) => ({ title, data }));
};

const selectHasItems = (state: AppState) => selectData(state).length > 0;

/** What happened around the customer, the newest first. */
export const notificationCenter = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectData,
    selectHasItems,
    /** Marking all as read writes into a page that was never fetched. */
    selectHasFailedToLoad: (state: AppState) =>
      !selectHasItems(state) && !!selectError(state) && !selectLoading(state),
    selectSections: createSelector(selectData, toSections),
    selectCount: (state: AppState) => selectData(state).length,
    selectUnreadCount: (state: AppState) => getUnreadCount(selectPage(state)),
    selectCanFetchMore: (state: AppState) =>
      !selectLoading(state) &&
      !selectLoadingMore(state) &&
      selectPage(state)?.meta?.isLast !== true,
    /** The first page is fetched again while entries are shown. */
    selectRefreshing: (state: AppState) =>
      selectHasItems(state) && selectLoading(state) === true && !selectLoadingMore(state),
    /** The server is asked for entries newer than this. */
    selectFirstRefreshedAt: (state: AppState) => selectData(state)[0]?.refreshedAt,
    /** The server is asked for entries older than this. */
    selectLastRefreshedAt: (state: AppState) => selectData(state).at(-1)?.refreshedAt,
  },
};
