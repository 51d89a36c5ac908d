import type { ActivityRecord } from '@/api/records/messages';
import { newId } from '../../builders/ids';
import type { Account } from '../accounts';
import { perCustomer } from '../perCustomer';
import type { World } from '../world';

/** What happened, by the ids of who and what it is about. */
export type Happening = {
  type: ActivityRecord['type'];
  /** Who did it. */
  userId?: string;
  postIds?: readonly string[];
  commentId?: string;
  requestId?: string;
  showId?: string;
  /** One size of a product. */
  productId?: string;
  action?: ActivityRecord['data']['action'];
};

export type Notification = Happening & {
  id: string;
  read: boolean;
  createdAt: number;
  refreshedAt: number;
  /** Who did the same before, the latest first. */
  otherIds: readonly string[];
};

export const createNotifications = () => ({
  /** The latest refreshed first. */
  of: perCustomer((): Notification[] => []),
  /** Replaced by `service/sockets.ts`, which tells the customer's open apps. */
  onNotified: (_account: Account, _notification: Notification) => {},
});

export type Notifications = ReturnType<typeof createNotifications>;

/** Kinds that have one entry for each look, however many people did it. */
const GATHERED = ['gaveVote', 'newCommentForPost', 'newReplyForComment'];

/**
 * Tells a person of something, over the socket too. Nobody is told of their own doing, and those
 * who can't sign in of nothing.
 */
export const notify = (
  { accounts, clock, notifications }: World,
  personId: string | undefined,
  happening: Happening,
  time = clock.now(),
) => {
  const { type, userId, postIds } = happening;
  const account = accounts.findById(personId);
  if (!account || personId === userId) {
    return;
  }
  const held = notifications.of(account);
  // No two have the same time: it is the cursor of the pages.
  const refreshedAt = Math.max(time, (held[0]?.refreshedAt ?? 0) + 1);
  const place = GATHERED.includes(type)
    ? held.findIndex(other => other.type === type && other.postIds?.[0] === postIds?.[0])
    : -1;
  const [before] = place < 0 ? [] : held.splice(place, 1);
  const earlierIds = before?.userId ? [before.userId, ...before.otherIds] : [];
  const notification: Notification = {
    ...happening,
    id: before?.id ?? newId('notification'),
    read: false,
    createdAt: before?.createdAt ?? refreshedAt,
    refreshedAt,
    otherIds: earlierIds.filter(id => id !== userId),
  };
  held.unshift(notification);
  notifications.onNotified(account, notification);
};
