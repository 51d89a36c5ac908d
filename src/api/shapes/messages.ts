import type { ChatMessageRecord } from '../records/chat';
import type { ActivityRecord, NotificationsAnswer } from '../records/notification';
import { post, product, user } from './content';
import { date, flag, list, listOrEmpty, needed, number, or, record, text } from './shape';

export const chatMessage = record<ChatMessageRecord>({
  content: or(text, ''),
  fromCustomer: or(flag, false),
  fromRole: text,
  messageType: or(text, 'text'),
  createdAt: or(date, ''),
  metadata: record({ width: number, height: number }),
});

export const badgeAnswer = record<{ badgeNumber?: number }>({ badgeNumber: number });

const activityData = record<ActivityRecord['data']>({
  user,
  post,
  fittingRoom: post,
  posts: list(post),
  votedSample: list(user),
  item: product,
  voted: number,
  commentAuthorsCount: number,
  sizelessSku: text,
  requestId: text,
  followRequestStatus: text,
  commentId: text,
  action: record({ title: text, name: text, label: text, shareHash: text }),
});

export const activity = record<ActivityRecord>({
  id: needed(text),
  type: or(text, ''),
  read: or(flag, false),
  createdAt: or(date, ''),
  refreshedAt: or(date, ''),
  data: or(activityData, {}),
});

export const notificationsAnswer = record<NotificationsAnswer>({
  data: listOrEmpty(activity),
  meta: record({ unreadCount: number, isLast: flag }),
});
