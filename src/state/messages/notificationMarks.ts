// The requests that mark notifications read on the server. `notificationCenter` follows them.
import {
  markAllNotificationsAsRead,
  markNotificationAsRead,
  markNotificationAsReadByHash,
} from '@/api/endpoints/messages';
import { createFetchEpics, createFetchSlice, makeRefusedEpic } from '../kit';
import { activityEntities } from './activity';
import { notificationCenter } from './notificationCenter';

const markAll = createFetchSlice('notificationCenterMarkAllAsRead', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: markAllNotificationsAsRead,
      changes: 'notifications',
      replaces: ['notificationCenterMarkAllAsRead', 'notificationCenterMarkAsRead'],
    }),
});

/** Shows at once. When it fails, the entries are fetched as they stand. */
export const notificationCenterMarkAllAsRead = {
  ...markAll,
  epics: [
    ...markAll.epics,
    makeRefusedEpic(markAll.types, (_, state) => {
      const limit = notificationCenter.selectors.selectCount(state);
      return [notificationCenter.creators.fetch(limit > 0 ? { data: { limit } } : undefined)];
    }),
  ],
};

export const notificationCenterMarkAsRead = createFetchSlice('notificationCenterMarkAsRead', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: markNotificationAsRead,
      changes: ({ id }) => `notifications/${id}`,
      replaces: ['notificationCenterMarkAsRead'],
    }),
});

/** Marks what the customer was told of one shared show. */
export const notificationCenterMarkAsReadByHash = createFetchSlice(
  'notificationCenterMarkAsReadByHash',
  {
    createEpics: types =>
      createFetchEpics({
        types,
        endpoint: markNotificationAsReadByHash,
        changes: 'notifications',
        schema: { data: [{ data: activityEntities }] },
      }),
  },
);
