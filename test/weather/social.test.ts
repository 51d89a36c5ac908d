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
import { type Row, testInAllWeathers, type WeatherApp } from './weather';

const accountOf = ({ service: { world } }: WeatherApp) => {
  const account = world.accounts.find('me@shop.test');
  if (!account) {
    throw new Error('The customer has no account');
  }
  return account;
};

/** Zora is open to all, and Noor asks to be asked. Zora has asked to follow the customer. */
const prepare = (app: WeatherApp) => {
  const { world } = app.service;
  const zora = aPerson({ _id: 'zora', followers: 7 });
  world.people.push(zora, aPerson({ _id: 'noor', isPublic: false }));
  const me = world.accounts.find('me@shop.test')?.user;
  if (me) {
    askToFollow(world, zora, me);
  }
  world.shop.brands.push(aBrand({ _id: 'lune', name: 'Lune', followers: 7 }));
  stockShop(app, { a: { stock: 0 }, b: { stock: 0 } });
};

const follow = (
  userId: string,
): Pick<Row, 'prepare' | 'act' | 'route' | 'next' | 'read' | 'readRoute'> => {
  const request = { data: { userId, myUserId: 'me' } };
  return {
    prepare,
    act: () => [followUser.creators.fetch(request, { retry: true })],
    route: 'POST /api/v1/follow/:id',
    next: () => [unfollowUser.creators.fetch(request, { retry: true })],
    read: [user.creators.fetch({ data: userId })],
    readRoute: 'GET /api/customer/user-profile/profile/:id/v1',
  };
};

const isAsked = (app: WeatherApp) =>
  app.service.world.social.requests.some(({ fromId, toId }) => fromId === 'me' && toId === 'noor');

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
    ...follow('zora'),
    name: 'a person is followed, and left again',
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
    ...follow('noor'),
    name: 'somebody private is asked, and the request taken back',
    seen: state => !!user.selectors.selectRequestId(state, 'noor'),
    held: isAsked,
    expected: true,
    expectedNext: false,
  },
  {
    name: 'a request to follow is accepted',
    prepare,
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
    prepare,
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
    prepare,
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
