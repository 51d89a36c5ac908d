// Requests that mark notifications read on the server. The `notificationCenter` slice reacts to them.
import {
  markAllNotificationsAsRead,
  markNotificationAsRead,
  markNotificationAsReadByHash,
} from '@/api/endpoints/messages';
import { createFetchEpics, createFetchSlice } from '../kit';
import { activityEntities } from './activity';
import { notificationCenter } from './notificationCenter';

/** The entries show as read at once. When the server refuses, they are fetched again. */
export const notificationCenterMarkAllAsRead = createFetchSlice('notificationCenterMarkAllAsRead', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: markAllNotificationsAsRead,
      changes: 'notifications',
      replaces: ['notificationCenterMarkAllAsRead', 'notificationCenterMarkAsRead'],
      fetchAgain: (_, state) => {
        const limit = notificationCenter.selectors.selectCount(state);
        return [notificationCenter.creators.fetch(limit > 0 ? { data: { limit } } : undefined)];
      },
    }),
});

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
