import { api, path, postForm } from '../client';
import type { ChatMessageRecord } from '../records/chat';
import type { Done, Page } from '../records/common';
import type { UserId, UserRecord } from '../records/user';

export const fetchStylist = (id: UserId) => api.get<{ user: UserRecord }>(path`/api/user/${id}`);

/** The newest messages, or those before `last`, in milliseconds; the newest first. */
export const fetchChatMessages = (query?: { last?: number }) =>
  api.get<Page<ChatMessageRecord>>('/api/v2/chat/user/my', query);

/** How many messages are unread. */
export const fetchBadgeNumber = () =>
  api.get<{ badgeNumber?: number }>('/api/v2/chat/badge-number');

export const markMessagesAsRead = ({ user, date }: { user?: UserId; date: number }) =>
  api.put<Done>('/api/v2/chat/mark', { user, date });

export const liveChatImageUpload = (form: FormData) => postForm<Done>('/api/chat/user/photo', form);
