/*
 * Finds people whom a signed-in user can invite to a show, and sends the invitations. The search
 * splits the matching people by whether the user follows them, and adds the phone contacts without
 * an account. Inviting notifies users inside the app and sends the others a text through the
 * outbox.
 */
import type { LiveFriendsAnswer, LiveInvitation } from '@/api/records/live';
import type { PhoneContact } from '@/api/records/social';
import { type Route, readBody, route, signedIn } from '../../http/route';
import { notify } from '../../world/messages/notifications';
import { listPeople, showPerson } from '../../world/world';
import { needShow } from './findShow';

export const invitationRoutes: readonly Route[] = [
  route('POST /api/live-fitting-room/invite-friends/search/v2', (call): LiveFriendsAnswer => {
    const { world } = call;
    const account = signedIn(call);
    const { searchPhrase = '', phoneBook = [] } = readBody<{
      searchPhrase: string;
      phoneBook: PhoneContact[];
    }>(call);
    // Matched against name, surname and username as one text, so "ann lee" can match across two of
    // them. Without a phrase everyone but the asker is found. The phone book is not narrowed by
    // it.
    const phrase = searchPhrase.trim().toLowerCase();
    const found = listPeople(world)
      .filter(({ _id }) => _id !== account.user._id)
      .filter(({ name, surname = '', username }) =>
        `${name} ${surname} ${username}`.toLowerCase().includes(phrase),
      )
      .map(person => showPerson(world, account, person));
    return {
      connected: found.filter(({ isFollowing }) => isFollowing),
      mivoUsers: found.filter(({ isFollowing }) => !isFollowing),
      notOnPlatform: phoneBook.filter(({ email }) => !email || !world.accounts.find(email)),
    };
  }),
  route('POST /api/live-fitting-room/invite-friends/v1', call => {
    const { _id: inviterId, name, username } = signedIn(call).user;
    const { fittingRoomId, users = [], viaSms = [] } = readBody<LiveInvitation>(call);
    // Comes before the loops, so an unknown show stops the request before anyone is told.
    const { _id, title, shareLink = '' } = needShow(call, fittingRoomId);
    for (const userId of users) {
      call.world.live.stageOf(_id).invited.add(userId);
      notify(call.world, userId, { type: 'invitedToFittingRoom', userId: inviterId, showId: _id });
    }
    for (const { phoneNumber } of viaSms) {
      const text = `${name ?? username} invites you to "${title}"`;
      call.world.outbox.send({ to: phoneNumber ?? '', text, code: shareLink });
    }
    return {};
  }),
];
