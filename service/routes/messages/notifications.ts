import type { ActivityRecord, NotificationsAnswer } from '@/api/records/messages';
import { hashOf } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readQuery, route, signedIn } from '../../http/route';
import type { Notification } from '../../world/messages/notifications';
import { showNotification } from '../../world/messages/showNotification';

const PAGE_SIZE = 20;

/** The customer's notifications, without follow requests that were turned down or taken back. */
const listOwn = (call: Call) => {
  const { notifications, social } = call.world;
  const stands = (id: string) =>
    social.requests.some(({ _id, status }) => _id === id && status !== 'reject');
  return notifications
    .of(signedIn(call))
    .filter(({ requestId }) => !requestId || stands(requestId));
};

const show = (call: Call, notifications: readonly Notification[]) =>
  notifications.map(one => showNotification(call.world, signedIn(call), one));

const markRead = (notifications: readonly Notification[]) => {
  for (const notification of notifications) {
    notification.read = true;
  }
};

export const notificationRoutes: readonly Route[] = [
  route('GET /api/customer/notification/list/v2', (call): NotificationsAnswer => {
    const all = listOwn(call);
    const first = Date.parse(readQuery(call, 'first'));
    const last = Date.parse(readQuery(call, 'last')) || Number.POSITIVE_INFINITY;
    const limit = Number(readQuery(call, 'limit')) || PAGE_SIZE;
    // What is newer than `first` is never cut into pages: the app asks for it only once.
    const page = first
      ? all.filter(({ refreshedAt }) => refreshedAt > first)
      : all.filter(({ refreshedAt }) => refreshedAt < last).slice(0, limit);
    const oldest = page.at(-1)?.refreshedAt ?? (first ? first + 1 : 0);
    return {
      data: show(call, page),
      meta: {
        unreadCount: all.filter(({ read }) => !read).length,
        isLast: !all.some(({ refreshedAt }) => refreshedAt < oldest),
      },
    };
  }),

  route('PUT /api/customer/notification/mark-all-as-read/v1', call => {
    markRead(listOwn(call));
    return {};
  }),
  route('POST /api/customer/notification/mark-as-read/v1/:id', call => {
    const meant = listOwn(call).filter(({ id }) => id === call.values.id);
    if (meant.length === 0) {
      throw new Refusal(404, 'NO404', 'This notification is gone.');
    }
    markRead(meant);
    return {};
  }),
  route('PATCH /social/notifications/v1', (call): { data: ActivityRecord[] } => {
    const hash = readQuery(call, 'shareHash');
    // Guests open shared shows too, and have no notifications.
    const meant = (call.account ? listOwn(call) : []).filter(
      ({ showId }) => showId && hashOf(showId) === hash,
    );
    markRead(meant);
    return { data: show(call, meant) };
  }),
];
