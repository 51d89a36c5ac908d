import type { CosmeticsPreference, FollowStatus } from '@/api/records/social';
import type { PersonRecord } from '../../builders/aPerson';
import { newId } from '../../builders/ids';
import type { Account } from '../accounts';
import { notify } from '../messages/notifications';
import type { World } from '../world';

export type FollowRequest = {
  _id: string;
  fromId: string;
  toId: string;
  status: FollowStatus;
  madeAt: number;
};

/** For each person a set of others, in the order in which they came. */
const createLinks = () => {
  const links = new Map<string, Set<string>>();
  return (id: string) => {
    const linked = links.get(id) ?? new Set<string>();
    links.set(id, linked);
    return linked;
  };
};

/** Who follows whom, by id, and who has asked to. */
export const createSocial = () => ({
  /** People who only watch: they follow and vote, but have no looks and can't sign in. */
  crowd: [] as PersonRecord[],
  followersOf: createLinks(),
  followedBy: createLinks(),
  /** The latest first. */
  requests: [] as FollowRequest[],
  /** Of those without an account. It is kept off their records, which looks carry to everybody. */
  beauty: new Map<string, CosmeticsPreference>(),
});

export type Social = ReturnType<typeof createSocial>;

type Person = Pick<PersonRecord, '_id' | 'isPublic' | 'followers' | 'following'>;

/** Milliseconds after which somebody private who can't sign in accepts a request. */
const TIME_TO_ACCEPT = 120_000;

/** The record that holds a person's counts. */
export const findRecord = (world: World, id: string): Person | undefined => {
  const isMeant = ({ _id }: Person) => _id === id;
  return (
    world.accounts.findById(id)?.user ??
    world.people.find(isMeant) ??
    world.social.crowd.find(isMeant)
  );
};

const count = (from: Person, to: Person, difference: number) => {
  from.following = (from.following ?? 0) + difference;
  to.followers = (to.followers ?? 0) + difference;
};

/** Only the graph and the counts: nobody learns of it. */
export const link = ({ social }: World, from: Person, to: Person) => {
  if (from._id !== to._id && !social.followedBy(from._id).has(to._id)) {
    social.followedBy(from._id).add(to._id);
    social.followersOf(to._id).add(from._id);
    count(from, to, 1);
  }
};

export const getIsFollowing = ({ social }: World, account: Account | null, id: string) =>
  account !== null && social.followedBy(account.user._id).has(id);

const findPending = ({ social }: World, from: string | undefined, to: string) =>
  social.requests.find(
    ({ fromId, toId, status }) => fromId === from && toId === to && status === 'pending',
  );

/** Somebody begins to follow a public profile. */
const startFollowing = (world: World, from: Person, to: Person) => {
  link(world, from, to);
  notify(world, to._id, { type: 'follow', userId: from._id });
};

/** Somebody asks to follow a private one. */
export const askToFollow = (world: World, from: Person, to: Person) => {
  const _id = newId('request');
  world.social.requests.unshift({
    _id,
    fromId: from._id,
    toId: to._id,
    status: 'pending',
    madeAt: world.clock.now(),
  });
  notify(world, to._id, { type: 'wantFollow', userId: from._id, requestId: _id });
};

/** The owner of a private profile lets somebody in. */
export const acceptRequest = (world: World, request: FollowRequest) => {
  request.status = 'accept';
  const from = findRecord(world, request.fromId);
  const to = findRecord(world, request.toId);
  if (from && to) {
    link(world, from, to);
  }
};

/** Follows, or asks to. Doing it again changes nothing. */
export const follow = (world: World, account: Account, to: Person) => {
  const { user } = account;
  if (getIsFollowing(world, account, to._id)) {
    return;
  }
  if (to.isPublic) {
    startFollowing(world, user, to);
  } else if (!findPending(world, user._id, to._id)) {
    askToFollow(world, user, to);
  }
};

/** Ends a follow, or takes the request for one back. */
export const unfollow = (world: World, { user }: Account, to: Person) => {
  const { social } = world;
  const pending = findPending(world, user._id, to._id);
  social.requests = social.requests.filter(request => request !== pending);
  if (social.followedBy(user._id).delete(to._id)) {
    social.followersOf(to._id).delete(user._id);
    count(user, to, -1);
  }
};

/** Answers for those who can't sign in. Called before a profile is shown, so that no timer runs. */
export const acceptWaitingRequests = (world: World) => {
  for (const request of world.social.requests) {
    const isDue = world.clock.now() - request.madeAt >= TIME_TO_ACCEPT;
    if (request.status === 'pending' && isDue && !world.accounts.findById(request.toId)) {
      acceptRequest(world, request);
    }
  }
};

/** Whether this customer may see a person's posts, closet, brands and friends. */
export const getIsOpenTo = (world: World, account: Account | null, id: string) =>
  findRecord(world, id)?.isPublic !== false ||
  account?.user._id === id ||
  getIsFollowing(world, account, id);

/** Somebody who can't sign in follows the brands that they wear. */
export const listFollowedBrands = (world: World, account: Account | null, id: string) => {
  if (!getIsOpenTo(world, account, id)) {
    return new Set<string>();
  }
  const owner = world.accounts.findById(id);
  const worn = world.looks.flatMap(({ user, item }) => (user?._id === id && item?.brandId) || []);
  return owner ? world.followedBrands(owner) : new Set(worn);
};

/** How this customer stands to a person. "None" is null: the app merges records field by field. */
export const showFollowOf = (world: World, account: Account | null, id: string) => {
  const record = findRecord(world, id);
  return {
    ...(record && { followers: record.followers, following: record.following }),
    isFollowing: getIsFollowing(world, account, id),
    requestId: findPending(world, account?.user._id, id)?._id ?? null,
  };
};

/** Private values show to their owner, and to those whom a private profile has let in. */
export const showBeautyOf = (world: World, account: Account | null, id: string) => {
  const values =
    world.accounts.findById(id)?.user.cosmeticsPreference ?? world.social.beauty.get(id);
  const isLetIn = findRecord(world, id)?.isPublic === false && getIsFollowing(world, account, id);
  const isShown = values?.isPublic || isLetIn || account?.user._id === id;
  return { cosmeticsPreference: (isShown && values) || null };
};
