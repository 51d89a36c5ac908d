import type { ActivityRecord, NotificationsAnswer } from '@/api/records/notification';
import { type Route, route } from '../../http/route';

export const notificationRoutes: readonly Route[] = [
  route(
    'GET /api/customer/notification/list/v2',
    (): NotificationsAnswer => ({
      data: [],
      meta: { unreadCount: 0, isLast: true },
    }),
  ),
  route('PUT /api/customer/notification/mark-all-as-read/v1', () => ({})),
  route('POST /api/customer/notification/mark-as-read/v1/:id', () => ({})),
  route('PATCH /social/notifications/v1', (): { data: ActivityRecord[] } => ({ data: [] })),
];
