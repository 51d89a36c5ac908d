// The requests that mark notifications read on the server. `notificationCenter` follows them.
import {
  markAllNotificationsAsRead,
  markNotificationAsRead,
  markNotificationAsReadByHash,
} from '@/api/endpoints/notifications';
import { createFetchEpics, createFetchSlice } from '../kit';
import { activityEntities } from './activity';

export const notificationCenterMarkAllAsRead = createFetchSlice('notificationCenterMarkAllAsRead', {
  createEpics: types => createFetchEpics({ types, endpoint: markAllNotificationsAsRead }),
});

export const notificationCenterMarkAsRead = createFetchSlice('notificationCenterMarkAsRead', {
  createEpics: types => createFetchEpics({ types, endpoint: markNotificationAsRead }),
});

/** Marks what the customer was told of one shared show. */
export const notificationCenterMarkAsReadByHash = createFetchSlice(
  'notificationCenterMarkAsReadByHash',
  {
    createEpics: types =>
      createFetchEpics({
        types,
        endpoint: markNotificationAsReadByHash,
        schema: { data: [{ data: activityEntities }] },
      }),
  },
);
