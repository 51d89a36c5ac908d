import { api, path } from '../client';
import type { Done } from '../records/common';
import type { ActivityRecord, NotificationsAnswer } from '../records/notification';

/** Those refreshed after `first` or before `last`. */
export const fetchNotificationCenter = (query?: {
  limit?: number;
  first?: string;
  last?: string;
}) => api.get<NotificationsAnswer>('/api/customer/notification/list/v2', query);

export const markAllNotificationsAsRead = () =>
  api.put<Done>('/api/customer/notification/mark-all-as-read/v1');

export const markNotificationAsRead = ({ id }: { id: string }) =>
  api.post<Done>(path`/api/customer/notification/mark-as-read/v1/${id}`);

/** All that are about one shared show. */
export const markNotificationAsReadByHash = ({ shareHash }: { shareHash: string }) =>
  api.patch<{ data: ActivityRecord[] }>(
    `/social/notifications/v1?shareHash=${encodeURIComponent(shareHash)}`,
    { isRead: true },
  );
