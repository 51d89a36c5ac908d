import { aCustomer } from '~/service/builders/aCustomer';
import { settle } from '~/test/settle';
import { eventually, startApp } from '~/test/startApp';
import { updateMe } from '../account/updateMe';
import { brand } from '../catalogue/brand';
import { followBrand, unfollowBrand } from '../catalogue/followBrand';
import type { User } from '../entities/records';
import { markReplayed } from '../kit/network';
import { deletePost } from '../posts/requests';
import { followRequest } from './followRequest';
import { acceptFollowRequest } from './followRequests';
import { followUser, unfollowUser } from './followUser';
import { user } from './user';
import { userFriends } from './userFriends';
import { userPosts } from './userPosts';

const FOLLOW = 'POST /api/v1/follow/:id';
const UNFOLLOW = 'DELETE /api/v1/follow/:id';
const NEVER = { delay: 60_000 };

const me = aCustomer({ _id: 'me' });
const data = { userId: 'ann', myUserId: 'me' };

const start = async (ann: User = {}) => {
  const app = await startApp({ signedInAs: me });
  const { store, service } = app;
  service.answer(FOLLOW, NEVER);
  service.answer(UNFOLLOW, NEVER);
  store.dispatch(user.creators.updateData({ ann }));
  const { selectItems } = userFriends.selectors;
  return {
    ...app,
    getAnn: () => user.selectors.selectItem(store.getState(), 'ann'),
    getFriends: () => [
      selectItems(store.getState(), 'me', 'following'),
      selectItems(store.getState(), 'ann', 'followers'),
    ],
  };
};

test.each<[person: User, followed: User, left: User]>([
  [
    { isPublic: true, followers: 41 },
    { followers: 42, isFollowing: true },
    { followers: 41, isFollowing: false },
  ],
  [
    { isPublic: true, followers: ['bea'] },
    { followers: ['me', 'bea'], isFollowing: true },
    { followers: ['bea'], isFollowing: false },
  ],
  // Somebody private is asked first.
  [
    { isPublic: false, followers: 41 },
    { followers: 41, requestId: true },
    { followers: 41, requestId: null },
  ],
])('a follow of %j shows at once, and so does its end', async (person, followed, left) => {
  const { store, getAnn, getFriends } = await start(person);
  store.dispatch(followUser.creators.fetch({ data }));
  expect(getAnn()).toEqual({ ...person, ...followed });
  expect(getFriends()).toEqual([['ann'], ['me']]);
  store.dispatch(unfollowUser.creators.fetch({ data }));
  expect(getAnn()).toMatchObject(left);
  expect(getFriends()).toEqual([[], []]);
});

test('a follow that waited for the network counts once', async () => {
  const { store, getAnn, getFriends } = await start({ isPublic: true, followers: 41 });
  const follow = followUser.creators.fetch({ data }, { retry: true });
  store.dispatch(follow);
  store.dispatch(markReplayed(follow));
  expect(getAnn()).toMatchObject({ followers: 42 });
  expect(getFriends()).toEqual([['ann'], ['me']]);
});

test('whoever is looked at again before a follow has gone out still shows it', async () => {
  const app = await startApp({ signedInAs: me });
  const { store, service } = app;
  const { _id: userId = '' } = service.world.people.find(({ isPublic }) => isPublic) ?? {};
  const look = async () => {
    store.dispatch(user.creators.fetch({ data: userId }));
    await settle(app);
    return user.selectors.selectIsFollowing(store.getState(), userId);
  };
  expect(await look()).toBe(false);
  service.answer(FOLLOW, { connection: 'lost' });
  store.dispatch(followUser.creators.fetch({ data: { userId, myUserId: 'me' } }, { retry: true }));
  await settle(app);
  expect(await look()).toBe(true);
});

test('what the customer changes of their profile shows to them as to others', async () => {
  const { store } = await start();
  const update = { surname: 'Lane', _prevResidencies: [] };
  store.dispatch(updateMe.creators.fetch({ data: update }, { myUserId: 'me' }));
  await eventually(() =>
    expect(user.selectors.selectItem(store.getState(), 'me')).toEqual({ surname: 'Lane' }),
  );
});

test('a whole name takes the place of the surname in lists too', async () => {
  const { store } = await start();
  store.dispatch(user.creators.updateData({ me: { name: 'Ada', surname: 'Lane' } }));
  store.dispatch(updateMe.creators.fetch({ data: { name: 'Ada Lane' } }, { myUserId: 'me' }));
  await eventually(() =>
    expect(user.selectors.selectName(store.getState(), 'me')).toBe('Ada Lane'),
  );
  expect(user.selectors.selectFullName(store.getState(), 'me')).toBe('Ada Lane');
});

test('a profile brings new posts, but cuts no list that begins with them', async () => {
  const { store } = await start();
  const bring = (posts: string[]) => store.dispatch(user.creators.updateData({ ann: { posts } }));
  const getPosts = () => userPosts.selectors.selectItem(store.getState(), 'ann');
  const pages = { data: ['p1', 'p2', 'p3'], isLast: true };
  store.dispatch({
    type: userPosts.types.SET_DATA,
    payload: { data: pages, groupKey: 'ann' },
  });
  bring(['p1', 'p2']);
  bring([]);
  expect(getPosts()).toEqual(pages);
  bring(['p0', 'p1']);
  expect(getPosts()).toEqual({ data: ['p0', 'p1'] });
  const deletion = { userId: 'ann', postId: 'p0' };
  store.dispatch(deletePost.creators.fetch({ data: { postId: 'p0' } }, deletion));
  await eventually(() => expect(getPosts()).toEqual({ data: ['p1'] }));
});

test('a refused answer to a follow request can be given again', async () => {
  const { store, service } = await start();
  service.answer('PUT /api/v1/follow/:request/update', { status: 400, body: { code: 'X' } });
  const getStatus = () => followRequest.selectors.selectStatus(store.getState(), 'r1');
  store.dispatch(acceptFollowRequest.creators.fetch({ data: { requestId: 'r1' } }));
  expect(getStatus()).toBe('accept');
  await eventually(() => expect(getStatus()).toBe('pending'));
});

test('a brand shows a follow at once, and after a refusal what the server says', async () => {
  const { store, service } = await start();
  const [{ _id: brandId = '', followers = 0 } = {}] = service.world.shop.brands;
  const getBrand = () => brand.selectors.selectItem(store.getState(), brandId);
  const request = { data: { brandId, myUserId: 'me' } };

  store.dispatch(unfollowBrand.creators.fetch(request));
  expect(getBrand()).toEqual({ followers: 0, isFollowing: false });
  await eventually(() => expect(getBrand()).toMatchObject({ followers, isFollowing: false }));

  service.answer('POST /api/v1/brand/:id/follow', { status: 403, body: { code: 'X' } });
  store.dispatch(followBrand.creators.fetch(request));
  expect(getBrand()).toMatchObject({ followers: followers + 1, isFollowing: true });
  await eventually(() => expect(getBrand()).toMatchObject({ followers, isFollowing: false }));

  store.dispatch(markReplayed(followBrand.creators.fetch(request)));
  expect(getBrand()).toMatchObject({ followers, isFollowing: false });
});
