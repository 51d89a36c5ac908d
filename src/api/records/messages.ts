import {
  date,
  flag,
  list,
  listOrEmpty,
  needed,
  number,
  or,
  record,
  text,
  type ValueOf,
  word,
} from '../shape';
import { post, product, user } from './content';

export const chatMessage = record({
  /** The text, or a photo's address. */
  content: or(text, ''),
  /** False for the stylist's messages. */
  fromCustomer: or(flag, false),
  fromRole: text,
  messageType: or(word<'text' | 'photo'>(), 'text'),
  createdAt: or(date, ''),
  /** A photo's size in pixels. */
  metadata: record({ width: number, height: number }),
});
export type ChatMessageRecord = ValueOf<typeof chatMessage>;

export const badgeAnswer = record({ badgeNumber: number });

const activityData = record({
  user,
  post,
  posts: list(post),
  votedSample: list(user),
  voted: number,
  item: product,
  sizelessSku: text,
  /** A live show. */
  fittingRoom: post,
  requestId: text,
  /** "accepted" once the request was. */
  followRequestStatus: text,
  commentId: text,
  commentAuthorsCount: number,
  /** Texts of the server's own. */
  action: record({ title: text, name: text, label: text, shareHash: text }),
});

/** Something that happened and that the customer is told of. */
export const activity = record({
  id: needed(text),
  /** "follow", "gaveVote", "generic" and so on: it decides which of `data` there is. */
  type: or(text, ''),
  read: or(flag, false),
  createdAt: or(date, ''),
  refreshedAt: or(date, ''),
  data: or(activityData, {}),
});
export type ActivityRecord = ValueOf<typeof activity>;

export const notificationsAnswer = record({
  data: listOrEmpty(activity),
  meta: record({ unreadCount: number, isLast: flag }),
});
export type NotificationsAnswer = ValueOf<typeof notificationsAnswer>;
