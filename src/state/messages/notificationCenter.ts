import {
  fetchNotificationCenter,
  markNotificationAsReadByHash,
} from '@/api/endpoints/notifications';
import type { ActivityRecord } from '@/api/records/notification';
import { liveSchema, postSchema, productSchema, userSchema } from '../entities/schemas';
import {
  type AppState,
  actionType,
  createFetchEpics,
  createFetchSlice,
  type ResultAction,
} from '../kit';

const entities = {
  user: userSchema,
  posts: [postSchema],
  post: postSchema,
  votedSample: [userSchema],
  item: productSchema,
} as const;

/** Marks what the customer was told of one shared show as read. */
export const notificationCenterMarkAsReadByHash = createFetchSlice(
  'notificationCenterMarkAsReadByHash',
  {
    createEpics: types =>
      createFetchEpics({
        types,
        endpoint: markNotificationAsReadByHash,
        schema: { data: [{ data: entities }] },
      }),
  },
);

type Activity = Pick<ActivityRecord, 'id' | 'read' | 'refreshedAt'>;
type Page = { data: readonly Activity[]; meta?: { unreadCount?: number } };

const markRead = ({ data, meta, ...page }: Page, read: readonly { id: string }[]): Page => {
  const ids = new Set(read.map(({ id }) => id));
  return {
    ...page,
    data: data.map(one => (ids.has(one.id) ? { ...one, read: true } : one)),
    meta: { ...meta, unreadCount: Math.max(0, (meta?.unreadCount ?? 0) - 1) },
  };
};

const slice = createFetchSlice('notificationCenter', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: fetchNotificationCenter,
      schema: { data: [{ data: { ...entities, fittingRoom: liveSchema } }] },
      fetchMore: true,
    }),
  extendReducer: () => ({
    [actionType('notificationCenterMarkAsReadByHash', 'setData')]: (
      { data },
      { payload }: ResultAction<{ data?: readonly { id: string }[] }>,
    ) => (data ? { data: markRead(data as Page, payload.data.data ?? []) as never } : undefined),
  }),
});

const NO_ACTIVITIES: readonly Activity[] = [];
const selectPage = (state: AppState) =>
  slice.selectors.selectData(state) as Page | null | undefined;
const selectData = (state: AppState) => selectPage(state)?.data ?? NO_ACTIVITIES;

/** What happened around the customer, the newest first. */
export const notificationCenter = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectData,
    selectCount: (state: AppState) => selectData(state).length,
    selectUnreadCount: (state: AppState) => selectPage(state)?.meta?.unreadCount ?? 0,
    /** With it the server is asked for what is newer. */
    selectFirstRefreshedAt: (state: AppState) => selectData(state)[0]?.refreshedAt,
  },
};
