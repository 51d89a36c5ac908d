import type { ChatMessageRecord } from '@/api/records/chat';
import type { Page } from '@/api/records/common';
import type { UserRecord } from '@/api/records/user';
import { Refusal } from '../../http/refusal';
import { type Route, readBody, route, signedIn } from '../../http/route';
import { listPeople, showPerson } from '../../world/world';

/** The stylist, and the chat with them. */
export const chatRoutes: readonly Route[] = [
  route('GET /api/user/:id', (call): { user: UserRecord } => {
    const person = listPeople(call.world).find(({ _id }) => _id === call.values.id);
    if (!person) {
      throw new Refusal(404, 'US404', 'There is nobody with this name.');
    }
    return { user: showPerson(call.world, call.account, person) };
  }),
  route(
    'GET /api/v2/chat/user/my',
    (call): Page<ChatMessageRecord> => ({
      data: call.world.chat(signedIn(call)),
      isLast: true,
    }),
  ),
  route('GET /api/v2/chat/badge-number', () => ({ badgeNumber: 0 })),
  route('PUT /api/v2/chat/mark', () => ({})),
  route('POST /api/chat/user/photo', async call => {
    const account = signedIn(call);
    const photo = Object.values(readBody<Record<string, unknown>>(call)).find(
      value => value instanceof Blob,
    );
    if (!photo) {
      throw new Refusal(400, 'CH001', 'The photo did not arrive.');
    }
    const message: ChatMessageRecord = {
      content: await call.world.uploads.keep(photo),
      fromCustomer: true,
      messageType: 'photo',
      createdAt: new Date().toISOString(),
    };
    call.world.chat(account).unshift(message);
    call.tell('message', message, account);
    return {};
  }),
];
