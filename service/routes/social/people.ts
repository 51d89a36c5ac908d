import type { Page } from '@/api/records/common';
import type { PostRecord } from '@/api/records/posts';
import type { UserRecord } from '@/api/records/social';
import { hashOf } from '../../builders/ids';
import { type Call, type Route, readQuery, route } from '../../http/route';
import { listShows } from '../../world/live/shows';
import { acceptWaitingRequests, getIsOpenTo } from '../../world/social/follows';
import { showLook } from '../../world/world';
import { pageAfterLast } from '../paging';
import { findPeople, findPerson, show } from './findPerson';

const POSTS_OF_A_PROFILE = 20;

/** A person's shows, then their looks. A private profile hides both from those it has not let in. */
const listPosts = ({ world, account }: Call, id: string): PostRecord[] => {
  acceptWaitingRequests(world);
  const isTheirs = ({ user }: PostRecord) => user?._id === id;
  return getIsOpenTo(world, account, id)
    ? [
        ...listShows(world).filter(isTheirs),
        ...world.looks.filter(isTheirs).map(look => showLook(world, account, look)),
      ]
    : [];
};

export const peopleRoutes: readonly Route[] = [
  route('GET /api/customer/user-profile/profile/:id/v1', (call): UserRecord => {
    const posts = listPosts(call, call.values.id).slice(0, POSTS_OF_A_PROFILE);
    return { ...findPerson(call, ({ _id }) => _id === call.values.id), posts };
  }),
  route('GET /api/customer/user-profile/profile/by-hash/:hash/v1', call =>
    findPerson(call, ({ _id }) => hashOf(_id) === call.values.hash),
  ),
  route('GET /api/user/username/:name', (call): { data: UserRecord } => ({
    data: findPerson(
      call,
      ({ username }) => username?.toLowerCase() === call.values.name.toLowerCase(),
    ),
  })),

  route('GET /api/v2/user/friends', (call): Page<UserRecord> => {
    const { world, account } = call;
    const id = readQuery(call, 'user');
    const { followersOf, followedBy } = world.social;
    const list = readQuery(call, 'type') === 'following' ? followedBy : followersOf;
    const friends = getIsOpenTo(world, account, id) ? findPeople(call, list(id)) : [];
    const { data, isLast } = pageAfterLast(call, friends.reverse());
    return { data: data.map(person => show(call, person)), isLast };
  }),

  route(
    'GET /api/user-content/mixed/v2',
    (call): Page<PostRecord> => pageAfterLast(call, listPosts(call, readQuery(call, 'userId'))),
  ),
];
