import { brand } from '@/state/catalogue/brand';
import { followBrand, unfollowBrand } from '@/state/catalogue/followBrand';
import { sizesWaitList, sizesWaitListRequest } from '@/state/catalogue/sizesWaitList';
import { followRequest } from '@/state/social/followRequest';
import { acceptFollowRequest, followRequests } from '@/state/social/followRequests';
import { followUser, unfollowUser } from '@/state/social/followUser';
import { user } from '@/state/social/user';
import { aBrand } from '../../service/builders/aBrand';
import { aPerson } from '../../service/builders/aPerson';
import { askToFollow, getIsFollowing } from '../../service/world/social/follows';
import { stockShop } from '../closet';
import { testInAllWeathers, type WeatherApp } from './weather';

const accountOf = ({ service: { world } }: WeatherApp) => {
  const account = world.accounts.find('me@shop.test');
  if (!account) {
    throw new Error('The customer has no account');
  }
  return account;
};

const add = (isPublic: boolean) => (app: WeatherApp) =>
  void app.service.world.people.push(aPerson({ _id: 'zora', isPublic, followers: 7 }));
const REQUEST = { data: { userId: 'zora', myUserId: 'me' } };
const follow = () => [followUser.creators.fetch(REQUEST, { retry: true })];
const unfollow = () => [unfollowUser.creators.fetch(REQUEST, { retry: true })];
const PERSON = {
  route: 'POST /api/v1/follow/:id',
  read: [user.creators.fetch({ data: 'zora' })],
  readRoute: 'GET /api/customer/user-profile/profile/:id/v1',
} as const;

const isAsked = (app: WeatherApp) =>
  app.service.world.social.requests.some(({ fromId, toId }) => fromId === 'me' && toId === 'zora');

const waitFor =
  (...ids: string[]) =>
  () => [
    sizesWaitListRequest.creators.fetch({
      data: { sizelessSku: 'dress', sizes: ids.map(itemId => ({ itemId })) },
    }),
  ];

const findRequest = ({ service }: WeatherApp) =>
  service.world.social.requests.find(({ fromId }) => fromId === 'zora');

testInAllWeathers([
  {
    ...PERSON,
    name: 'a person is followed, and left again',
    prepare: add(true),
    act: follow,
    next: unfollow,
    seen: state => [
      !!user.selectors.selectIsFollowing(state, 'zora'),
      user.selectors.selectItem(state, 'zora')?.followers,
    ],
    held: app => [
      getIsFollowing(app.service.world, accountOf(app), 'zora'),
      app.service.world.people.find(({ _id }) => _id === 'zora')?.followers,
    ],
    expected: [true, 8],
    expectedNext: [false, 7],
  },
  {
    ...PERSON,
    name: 'somebody private is asked, and the request taken back',
    prepare: add(false),
    act: follow,
    next: unfollow,
    seen: state => !!user.selectors.selectRequestId(state, 'zora'),
    held: isAsked,
    expected: true,
    expectedNext: false,
  },
  {
    name: 'a request to follow is accepted',
    prepare: ({ service: { world } }) => {
      const mira = aPerson({ _id: 'zora' });
      world.people.push(mira);
      const me = world.accounts.find('me@shop.test')?.user;
      if (me) {
        askToFollow(world, mira, me);
      }
    },
    act: app => [
      acceptFollowRequest.creators.fetch({
        data: { requestId: findRequest(app)?._id ?? '' },
      }),
    ],
    route: 'PUT /api/v1/follow/:request/update',
    read: [followRequests.creators.fetch({ data: { status: 'pending' } })],
    readRoute: 'GET /api/v1/follow',
    seen: state =>
      Object.values(followRequest.selectors.selectData(state) ?? {}).find(
        ({ from }) => from === 'zora',
      )?.status,
    held: app => findRequest(app)?.status,
    expected: 'accept',
  },
  {
    name: 'a brand is followed, and left again',
    prepare: ({ service: { world } }) =>
      void world.shop.brands.push(aBrand({ _id: 'lune', name: 'Lune', followers: 7 })),
    act: () => [followBrand.creators.fetch({ data: { brandId: 'lune' } })],
    route: 'POST /api/v1/brand/:id/follow',
    next: () => [unfollowBrand.creators.fetch({ data: { brandId: 'lune' } })],
    read: [brand.creators.fetch({ data: 'lune' })],
    readRoute: 'GET /api/v1/brand/:id',
    seen: state => !!brand.selectors.selectItem(state, 'lune')?.isFollowing,
    held: app => app.service.world.followedBrands(accountOf(app)).has('lune'),
    expected: true,
    expectedNext: false,
  },
  {
    name: 'the customer waits for a size, and then for another',
    prepare: app => stockShop(app, { a: { stock: 0 }, b: { stock: 0 } }),
    act: waitFor('a'),
    route: 'POST /api/customer/notification/wait-list/v1',
    next: waitFor('b'),
    read: [sizesWaitList.creators.fetch({ data: { sizelessSku: 'dress' } })],
    readRoute: 'GET /api/customer/notification/wait-list/:sku/v2',
    seen: state => sizesWaitList.selectors.selectSizes(state, 'dress').map(({ id }) => id),
    held: app => app.service.world.shop.waitList(accountOf(app)).get('dress') ?? [],
    expected: ['a'],
    expectedNext: ['b'],
  },
]);
