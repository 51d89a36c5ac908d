/*
 * Covers the chat with a stylist: the stylist's record, the messages, the unread count and the
 * upload of pictures.
 */
import { api, path, postForm } from '../client';
import type { UserId } from '../records/user';
import { page } from '../shapes/common';
import { badgeAnswer, chatMessage } from '../shapes/messages';
import { userAnswer } from '../shapes/people';
import { anything } from '../shapes/shape';

export const fetchStylist = (id: UserId) => api.expecting(userAnswer).get(path`/api/user/${id}`);

/** The newest messages, or those before `last`, in milliseconds; the newest first. */
export const fetchChatMessages = (query?: { last?: number }) =>
  api.expecting(page(chatMessage)).get('/api/v2/chat/user/my', query);

/** How many messages are unread. */
export const fetchBadgeNumber = () => api.expecting(badgeAnswer).get('/api/v2/chat/badge-number');

/**
 * `user` may be left out; `date` is required.
 */
export const markMessagesAsRead = ({ user, date }: { user?: UserId; date: number }) =>
  api.put('/api/v2/chat/mark', { user, date });

/**
 * `postForm` needs a shape as its first argument, and `anything` fills that place without
 * describing the answer.
 */
export const liveChatImageUpload = (form: FormData) =>
  postForm(anything, '/api/chat/user/photo', form);
