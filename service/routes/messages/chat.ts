import type { Page } from '@/api/records/common';
import type { ChatMessageRecord } from '@/api/records/messages';
import type { UserRecord } from '@/api/records/social';
import { Refusal } from '../../http/refusal';
import { type Route, readBody, readQuery, route, signedIn } from '../../http/route';
import { listPeople, showPerson } from '../../world/world';
import { measurePhoto } from './measurePhoto';

const PAGE_SIZE = 20;

/** The stylist, and the chat with them. */
export const chatRoutes: readonly Route[] = [
  route('GET /api/user/:id', (call): { user: UserRecord } => {
    const person = listPeople(call.world).find(({ _id }) => _id === call.values.id);
    if (!person) {
      throw new Refusal(404, 'US404', 'There is nobody with this name.');
    }
    return { user: showPerson(call.world, call.account, person) };
  }),
  route('GET /api/v2/chat/user/my', (call): Page<ChatMessageRecord> => {
    const last = Number(readQuery(call, 'last')) || Number.POSITIVE_INFINITY;
    const { messages } = call.world.chats.of(signedIn(call));
    const older = messages.filter(({ createdAt }) => Date.parse(createdAt) < last);
    return { data: older.slice(0, PAGE_SIZE), isLast: older.length <= PAGE_SIZE };
  }),
  route('GET /api/v2/chat/badge-number', call => ({
    badgeNumber: call.world.chats.countUnread(signedIn(call)),
  })),
  route('PUT /api/v2/chat/mark', call => {
    const chat = call.world.chats.of(signedIn(call));
    chat.readAt = Math.max(chat.readAt, readBody<{ date: number }>(call).date ?? 0);
    return {};
  }),
  route('POST /api/chat/user/photo', async call => {
    const account = signedIn(call);
    const { photo } = readBody<{ photo: unknown }>(call);
    if (!(photo instanceof Blob)) {
      throw new Refusal(400, 'CH001', 'The photo did not arrive.');
    }
    const content = await call.world.uploads.keep(photo);
    const metadata = measurePhoto(Buffer.from(await photo.arrayBuffer()));
    call.world.chats.receive(account, { messageType: 'photo', content, metadata }, call.tell);
    return {};
  }),
];
