/*
 * Builds the requests for the customer's chat with a stylist and for the notification center.
 * Reading calls name the shape they expect, while most calls that mark something as read name
 * none. Both lists are read backwards with `last`, but it is a number for chat and a string for
 * notifications.
 */
import { api, path, postForm } from '../client';
import { listInData, page } from '../records/common';
import { activity, badgeAnswer, chatMessage, notificationsAnswer } from '../records/messages';
import { type UserId, userAnswer } from '../records/social';
import { anything } from '../shape';

export const fetchStylist = (id: UserId) => api.expecting(userAnswer).get(path`/api/user/${id}`);

/** The newest messages, or those before `last`, in milliseconds; the newest first. */
export const fetchChatMessages = (query?: { last?: number }) =>
  api.expecting(page(chatMessage)).get('/api/v2/chat/user/my', query);

/** How many messages are unread. */
export const fetchBadgeNumber = () => api.expecting(badgeAnswer).get('/api/v2/chat/badge-number');

/**
 * `date` is required even when `user` is left out.
 */
export const markMessagesAsRead = ({ user, date }: { user?: UserId; date: number }) =>
  api.put('/api/v2/chat/mark', { user, date });

/**
 * The caller builds the form itself. The shape is `anything`, so the answer's type promises no
 * particular fields.
 */
export const liveChatImageUpload = (form: FormData) =>
  postForm(anything, '/api/chat/user/photo', form);

/** Those refreshed after `first` or before `last`. */
export const fetchNotificationCenter = (query?: {
  limit?: number;
  first?: string;
  last?: string;
}) => api.expecting(notificationsAnswer).get('/api/customer/notification/list/v2', query);

export const markAllNotificationsAsRead = () =>
  api.put('/api/customer/notification/mark-all-as-read/v1');

/**
 * Names no shape, whereas `markNotificationAsReadByHash` answers with the activities, which a
 * caller can use to update its list.
 */
export const markNotificationAsRead = ({ id }: { id: string }) =>
  api.post(path`/api/customer/notification/mark-as-read/v1/${id}`);

/** All that are about one shared show. */
export const markNotificationAsReadByHash = ({ shareHash }: { shareHash: string }) =>
  api
    .expecting(listInData(activity))
    .patch(`/social/notifications/v1?shareHash=${encodeURIComponent(shareHash)}`, { isRead: true });
