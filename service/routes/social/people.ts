import type { Page } from '@/api/records/common';
import type { PostRecord } from '@/api/records/post';
import type {
  FollowAnswer,
  FollowRequestRecord,
  PhoneBookAnswer,
  PhoneContact,
  UserRecord,
} from '@/api/records/user';
import type { PersonRecord } from '../../builders/aPerson';
import { hashOf } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, readQuery, route, signedIn } from '../../http/route';
import { listPeople, showLook, showPerson } from '../../world/world';
import { pageAfterLast } from '../paging';

const show = ({ world, account }: Call, person: PersonRecord) => showPerson(world, account, person);

const findPerson = (call: Call, isMeant: (person: PersonRecord) => boolean) => {
  const person = listPeople(call.world).find(isMeant);
  if (!person) {
    throw new Refusal(404, 'US404', 'There is nobody with this name.');
  }
  return show(call, person);
};

const follow = (call: Call<{ id: string }>, isFollowing: boolean): FollowAnswer => {
  const { world, values } = call;
  const account = signedIn(call);
  const followed = world.followedPeople(account);
  if (followed.has(values.id) !== isFollowing) {
    const person = world.people.find(({ _id }) => _id === values.id);
    if (person) {
      person.followers = (person.followers ?? 0) + (isFollowing ? 1 : -1);
    }
    if (isFollowing) {
      followed.add(values.id);
    } else {
      followed.delete(values.id);
    }
    account.user.following = followed.size;
  }
  return { user: findPerson(call, ({ _id }) => _id === values.id) };
};

export const peopleRoutes: readonly Route[] = [
  route('GET /api/customer/user-profile/profile/:id/v1', call => ({
    ...findPerson(call, ({ _id }) => _id === call.values.id),
    posts: call.world.looks
      .filter(({ user }) => user?._id === call.values.id)
      .map(look => showLook(call.world, call.account, look)),
  })),
  route('GET /api/customer/user-profile/profile/by-hash/:hash/v1', call =>
    findPerson(call, ({ _id }) => hashOf(_id) === call.values.hash),
  ),
  route('GET /api/user/username/:name', (call): { data: UserRecord } => ({
    data: findPerson(call, ({ username }) => username === call.values.name),
  })),

  route('GET /api/v2/user/friends', (call): Page<UserRecord> => {
    const { world } = call;
    const account = world.accounts.all.find(({ user }) => user._id === readQuery(call, 'user'));
    const followed = account && world.followedPeople(account);
    const isAsked = readQuery(call, 'type') === 'following';
    const friends = world.people.filter(({ _id }) => isAsked && followed?.has(_id));
    return pageAfterLast(
      call,
      friends.map(person => show(call, person)),
    );
  }),

  route('GET /api/user-content/mixed/v2', (call): Page<PostRecord> => {
    const looks = call.world.looks.filter(({ user }) => user?._id === readQuery(call, 'userId'));
    return pageAfterLast(
      call,
      looks.map(look => showLook(call.world, call.account, look)),
    );
  }),

  route('GET /api/v1/follow/availableToAdd', (call): Page<UserRecord> => {
    const wanted = readQuery(call, 'query').toLowerCase();
    const people = call.world.people.filter(({ username }) => username?.includes(wanted));
    return pageAfterLast(
      call,
      people.map(person => show(call, person)),
    );
  }),
  route('GET /api/v1/follow', (): Page<FollowRequestRecord> => ({ data: [], isLast: true })),
  route('PUT /api/v1/follow/:request/update', () => ({})),
  route(
    'POST /api/v1/follow/basedOnPhoneBook',
    (call): PhoneBookAnswer => ({
      data: {
        availableToFollow: call.world.people.slice(0, 3).map(person => show(call, person)),
        notOnPlatform: readBody<{ data: PhoneContact[] }>(call).data ?? [],
      },
    }),
  ),
  route('POST /api/v1/follow/:id', call => follow(call, true)),
  route('DELETE /api/v1/follow/:id', call => follow(call, false)),
];
