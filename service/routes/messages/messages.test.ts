import type { NotificationsAnswer } from '@/api/records/messages';
import { eventually } from '../../../test/startApp';
import { hashOf } from '../../builders/ids';
import { type Service, startService } from '../../startService';
import { measurePhoto } from './measurePhoto';

let service: Service;
beforeEach(async () => {
  service = await startService();
});
afterEach(() => service.close());

const ask = async <Answer>(name: string, request: string, body?: object): Promise<Answer> => {
  const [method, path = ''] = request.split(' ');
  const account = service.world.accounts.find(`${name}@mivo.test`);
  const token = account && service.world.accounts.issue(account).access_token;
  const response = await fetch(new URL(path, service.url).href, {
    method,
    headers: { Authorization: `Bearer ${token}` },
    body: body && JSON.stringify(body),
  });
  return response.json();
};

const list = (name: string, query = '') =>
  ask<NotificationsAnswer>(name, `GET /api/customer/notification/list/v2?${query}`);

test("the stylist's answer counts until the chat is marked", async () => {
  const { chats, accounts } = service.world;
  const getBadge = () => ask('bea', 'GET /api/v2/chat/badge-number');
  const bea = accounts.find('bea@mivo.test');
  chats.answerTime = 0;
  if (bea) {
    chats.receive(bea, { content: 'Hello' }, service.tell);
  }
  await eventually(async () => expect(await getBadge()).toEqual({ badgeNumber: 1 }));
  await ask('bea', 'PUT /api/v2/chat/mark', { date: Date.now() + 1 });
  expect(await getBadge()).toEqual({ badgeNumber: 0 });
});

test('Ann has every kind of notification, on two pages', async () => {
  const first = await list('ann');
  const second = await list('ann', `last=${first.data.at(-1)?.refreshedAt}`);
  expect([first.meta, second.meta]).toEqual([
    { unreadCount: 3, isLast: false },
    { unreadCount: 3, isLast: true },
  ]);
  expect(new Set([...first.data, ...second.data].map(({ type }) => type)).size).toBe(20);
});

test('follows, votes and comments are told once, the latest first, and not to who did them', async () => {
  const [latest] = (await list('ann')).data;
  await ask('ann', 'PUT /api/v1/post/vote', { recommended: ['ann-look'] });
  await ask('bea', 'POST /api/v1/follow/ann');
  await ask('bea', 'PUT /api/v1/post/vote', { recommended: ['ann-look'] });
  await ask('bea', 'POST /api/advice/comments/v1', { postId: 'ann-look', commentBody: 'Yes' });
  await ask('bea', 'PUT /api/v1/post/vote', { disapproved: ['ann-look'] });
  expect(await list('ann', `first=${latest?.refreshedAt}`)).toMatchObject({
    data: [
      { type: 'newCommentForPost', data: { user: { _id: 'bea' }, commentAuthorsCount: 1 } },
      { type: 'gaveVote', read: false, data: { voted: 6, votedSample: [{ _id: 'bea' }, {}] } },
      { type: 'follow', data: { user: { _id: 'bea' } } },
    ],
    meta: { isLast: false },
  });
});

test('a notification about a comment finds nothing once the look is deleted', async () => {
  await ask('bea', 'POST /api/advice/comments/v1', { postId: 'ann-look', commentBody: 'Yes' });
  const [{ data } = {}] = (await list('ann')).data;
  const siblings = `GET /api/advice/comments/siblings/${data?.commentId}/v1`;
  expect(await ask('ann', siblings)).toMatchObject({ comment: { commentBody: 'Yes' } });
  await ask('ann', 'DELETE /api/v1/post/ann-look');
  expect(await ask('ann', siblings)).toMatchObject({ code: 'CO404' });
});

test('a follow request shows as accepted, and is gone once it is taken back', async () => {
  await ask('ann', 'POST /api/v1/follow/pia');
  await ask('bea', 'POST /api/v1/follow/pia');
  await ask('bea', 'DELETE /api/v1/follow/pia');
  const [request] = (await list('pia')).data;
  await ask('pia', `PUT /api/v1/follow/${request?.data.requestId}/update`, { status: 'accept' });
  expect((await list('pia')).data[0]).toMatchObject({
    type: 'wantFollow',
    data: { user: { _id: 'ann' }, followRequestStatus: 'accepted' },
  });
});

test("a show's hash marks what was told of it", async () => {
  const showId = 'cleo-golden-hour';
  const invitation = { fittingRoomId: showId, users: ['bea'] };
  await ask('cleo', 'POST /api/live-fitting-room/invite-friends/v1', invitation);
  expect((await list('bea')).meta?.unreadCount).toBe(1);
  await ask('bea', `PATCH /social/notifications/v1?shareHash=${hashOf(showId)}`, { isRead: true });
  expect((await list('bea')).meta?.unreadCount).toBe(0);
});

test("a JPEG's size is found behind its other segments", () => {
  const comment = `fffe0012${'00'.repeat(16)}`;
  const jpeg = Buffer.from(`ffd8${comment}ffc000110801e0028003`, 'hex');
  expect(measurePhoto(jpeg)).toEqual({ width: 640, height: 480 });
});
