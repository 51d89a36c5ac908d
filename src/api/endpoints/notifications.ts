/*
 * Builds the requests that list notifications and mark them as read: all at once, one by id, or
 * those about one shared show. Only the listing and the marking by hash name a shape for their
 * answer.
 */
import { api, path } from '../client';
import { listInData } from '../shapes/common';
import { activity, notificationsAnswer } from '../shapes/messages';

/** Those refreshed after `first` or before `last`. */
export const fetchNotificationCenter = (query?: {
  limit?: number;
  first?: string;
  last?: string;
}) => api.expecting(notificationsAnswer).get('/api/customer/notification/list/v2', query);

export const markAllNotificationsAsRead = () =>
  api.put('/api/customer/notification/mark-all-as-read/v1');

/**
 * The id is part of the path and no body is sent; marking all uses PUT, this one POST.
 */
export const markNotificationAsRead = ({ id }: { id: string }) =>
  api.post(path`/api/customer/notification/mark-as-read/v1/${id}`);

/** All that are about one shared show. */
export const markNotificationAsReadByHash = ({ shareHash }: { shareHash: string }) =>
  api
    .expecting(listInData(activity))
    .patch(`/social/notifications/v1?shareHash=${encodeURIComponent(shareHash)}`, { isRead: true });
