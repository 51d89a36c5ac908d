import { date, flag, list, listOrEmpty, needed, number, or, record, text } from '../shape';
import type { ProductRecord } from './catalogue';
import { post, product, user } from './content';
import type { LiveShowRecord } from './live';
import type { PostRecord } from './posts';
import type { UserRecord } from './social';

export type ChatMessageRecord = {
  /** The text, or a photo's address. */
  content: string;
  /** False for the stylist's messages. */
  fromCustomer: boolean;
  fromRole?: string;
  messageType: 'text' | 'photo';
  createdAt: string;
  /** A photo's size in pixels. */
  metadata?: { width?: number; height?: number };
};

/** Something that happened and that the customer is told of. */
export type ActivityRecord = {
  id: string;
  /** "follow", "gaveVote", "generic" and so on: it decides which of `data` there is. */
  type: string;
  read: boolean;
  createdAt: string;
  refreshedAt: string;
  data: {
    user?: UserRecord;
    post?: PostRecord;
    posts?: PostRecord[];
    votedSample?: UserRecord[];
    voted?: number;
    item?: ProductRecord;
    sizelessSku?: string;
    fittingRoom?: LiveShowRecord;
    requestId?: string;
    /** "accepted" once the request was. */
    followRequestStatus?: string;
    commentId?: string;
    commentAuthorsCount?: number;
    /** Texts of the server's own. */
    action?: { title?: string; name?: string; label?: string; shareHash?: string };
  };
};

export type NotificationsAnswer = {
  data: ActivityRecord[];
  meta?: { unreadCount?: number; isLast?: boolean };
};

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
