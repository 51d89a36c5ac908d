/*
 * Checks that the follows, requests and shows in the local service's world agree with what the
 * app's endpoints read from it. The first test needs only a world. The others start an app, read
 * through the endpoints, change the world by its clock or its shows, and read again.
 */
import { fetchBrandsFollowedBy } from '@/api/endpoints/catalogue';
import { fetchUserProfileCloset } from '@/api/endpoints/closet';
import { getFeed } from '@/api/endpoints/posts';
import {
  acceptFollowRequest,
  fetchUser,
  fetchUserFriends,
  fetchUserPosts,
  followRequest,
} from '@/api/endpoints/social';
import { aCustomer } from '../service/builders/aCustomer';
import { aPlannedShow, aShow } from '../service/builders/aShow';
import { hashOf } from '../service/builders/ids';
import { createWorld, listPeople } from '../service/world/world';
import { startApp } from './startApp';

test('everybody’s counts are those of their lists', () => {
  const world = createWorld();
  const { followersOf, followedBy } = world.social;
  for (const { _id, followers, following } of listPeople(world)) {
    // The id is compared with itself only so that a failure names the person.
    expect([_id, followers, following]).toEqual([_id, followersOf(_id).size, followedBy(_id).size]);
  }
});

test('a private profile opens when its owner has accepted, and nobody else can do that', async () => {
  const { service } = await startApp({ signedInAs: aCustomer() });
  const userId = 'imani';
  const shared = service.world.looks.find(({ user }) => user?._id === userId)?._id ?? '';
  const openLink = () => getFeed({ access: 'public', postHash: hashOf(shared) });
  // Gives the profile first, then posts, closet, brands and followers. The expectations below rely
  // on this order.
  const look = async () => {
    const profile = await fetchUser(userId);
    const lists = await Promise.all([
      fetchUserPosts({ userId }),
      fetchUserProfileCloset({ userId, limit: 20 }),
      fetchBrandsFollowedBy({ userId, gender: [] }),
      fetchUserFriends({ user: userId, type: 'followers' }),
    ]);
    return [profile, ...lists].map(({ data }) => data);
  };
  const none = { data: [] };
  // `expect.anything()` matches whatever is not null or undefined, so this is a list with at least
  // one entry, whereas `none` matches an empty list only.
  const some = { data: expect.arrayContaining([expect.anything()]) };

  await followRequest({ userId });
  const requestId = service.world.social.requests[0]?._id ?? '';
  // The request exists, but the customer who sent it is not the one to accept it, and is answered
  // as if there were none.
  expect(await acceptFollowRequest({ requestId })).toMatchObject({ status: 404 });
  expect(await look()).toMatchObject([
    { isFollowing: false, requestId, posts: [], cosmeticsPreference: null },
    ...[none, none, none, none],
  ]);
  // A direct link to a look is closed as well, and the answer carries the owner's id.
  expect(await openLink()).toMatchObject({ data: { code: 'F002', data: { id: userId } } });

  // Moving the world's clock on is all that brings the acceptance; the test sends no request for
  // it.
  service.world.clock.advance(120_000);
  expect(await look()).toMatchObject([
    { isFollowing: true, requestId: null, cosmeticsPreference: { hairType: 'Curly' } },
    ...[some, some, some, some],
  ]);
  expect(await openLink()).toHaveProperty('data.data.0._id', shared);
});

test('a profile lists its shows before its looks, no drafts, and says when none is on air', async () => {
  const { service } = await startApp();
  const { world } = service;
  const [{ _id: lookId, user } = {}] = world.looks;
  const userId = user?._id ?? '';
  const show = aShow({ user });
  world.shows = [aPlannedShow({ user }), show];
  // Shows come before looks, so with a limit of 2 the planned show would push the look off the
  // page if it were listed.
  const { data } = await fetchUserPosts({ userId, limit: 2 });
  expect(data).toMatchObject({ data: [{ _id: show._id }, { _id: lookId }] });
  expect((await fetchUser(userId)).data).toMatchObject({ onlineLiveFittingRoomId: show._id });

  // The world holds this same object, so the change shows in the service's next answer. Off air,
  // the show is still named in `liveFittingRoomId`, while the online id becomes null.
  Object.assign(show, { status: 0, externalMediaStatus: 'ready' });
  expect((await fetchUser(userId)).data).toMatchObject({
    onlineLiveFittingRoomId: null,
    liveFittingRoomId: show._id,
  });
});
