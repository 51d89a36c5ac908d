import { badge } from '@/state/messages/badge';
import { chat } from '@/state/messages/chat';
import { markChatRead } from '@/state/messages/markChatRead';
import { notificationCenter } from '@/state/messages/notificationCenter';
import {
  notificationCenterMarkAllAsRead,
  notificationCenterMarkAsRead,
  notificationCenterMarkAsReadByHash,
} from '@/state/messages/notificationMarks';
import { uploadChatImage } from '@/state/messages/uploadChatImage';
import { hashOf } from '../../service/builders/ids';
import { notify } from '../../service/world/messages/notifications';
import { type Row, testInAllWeathers, type WeatherApp } from './weather';

const accountOf = ({ service: { world } }: WeatherApp) => {
  const account = world.accounts.findById('me');
  if (!account) {
    throw new Error('The customer has no account');
  }
  return account;
};

const SHOW = 'zola-slow-weekend';

/** The customer has been told of two followers, and then of a show. */
const CENTRE = {
  prepare: ({ service: { world } }) => {
    notify(world, 'me', { type: 'follow', userId: 'mira' });
    notify(world, 'me', { type: 'follow', userId: 'zola' });
    notify(world, 'me', { type: 'streamIsLive', userId: 'zola', showId: SHOW });
  },
  read: [notificationCenter.creators.fetch()],
  readRoute: 'GET /api/customer/notification/list/v2',
  seen: state => [
    notificationCenter.selectors.selectData(state).map(({ read }) => read),
    notificationCenter.selectors.selectUnreadCount(state),
  ],
  held: app => {
    const entries = app.service.world.notifications.of(accountOf(app));
    return [entries.map(({ read }) => read), entries.filter(({ read }) => !read).length];
  },
} satisfies Partial<Row>;

const markOne = (place: number) => (app: WeatherApp) => {
  const id = app.service.world.notifications.of(accountOf(app))[place]?.id ?? '';
  return [notificationCenterMarkAsRead.creators.fetch({ data: { id } })];
};
const markAll = () => [notificationCenterMarkAllAsRead.creators.fetch()];

const photo = () => {
  const form = new FormData();
  form.append('photo', new Blob(['bytes']), 'a.jpg');
  return [uploadChatImage.creators.fetch({ data: form })];
};

testInAllWeathers([
  {
    ...CENTRE,
    name: 'all notifications are read',
    act: markAll,
    route: 'PUT /api/customer/notification/mark-all-as-read/v1',
    expected: [[true, true, true], 0],
  },
  {
    ...CENTRE,
    name: 'one notification is read, and then all',
    act: markOne(1),
    route: 'POST /api/customer/notification/mark-as-read/v1/:id',
    next: markAll,
    expected: [[false, true, false], 2],
    expectedNext: [[true, true, true], 0],
  },
  {
    ...CENTRE,
    name: 'a notification is read by opening its show, and then another one',
    act: () => [
      notificationCenterMarkAsReadByHash.creators.fetch({ data: { shareHash: hashOf(SHOW) } }),
    ],
    route: 'PATCH /social/notifications/v1',
    next: markOne(2),
    expected: [[true, false, false], 2],
    expectedNext: [[true, false, true], 1],
  },
  {
    name: 'the chat is read',
    prepare: app => void app.service.world.chats.add(accountOf(app), { content: 'Hello' }),
    act: () => [markChatRead.creators.fetch({ data: { date: Date.now() + 1000 } })],
    route: 'PUT /api/v2/chat/mark',
    read: [badge.creators.fetch()],
    readRoute: 'GET /api/v2/chat/badge-number',
    seen: badge.selectors.selectBadgeNumber,
    held: app => app.service.world.chats.countUnread(accountOf(app)),
    expected: 0,
  },
  {
    name: 'a photo is sent to the stylist',
    act: photo,
    route: 'POST /api/chat/user/photo',
    read: [chat.creators.fetch()],
    readRoute: 'GET /api/v2/chat/user/my',
    held: app => app.service.world.chats.of(accountOf(app)).messages.length,
    expected: 1,
  },
]);
