import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';
import { credentials } from '../account/credentials';
import { type Action, actionType, batch } from '../kit';
import { connectionChanged, queueForLater } from '../kit/network';
import type { About, Subject } from '../kit/traffic';
import { network } from './network';

type Wish = { action: Action; about: About };

const ask = (slice: string, data: object, subject: Subject, replaced: readonly string[]): Wish => {
  const type = actionType(slice, 'fetch');
  return {
    action: { type, payload: { data }, meta: { retry: true } },
    about: { subject, type, replaces: replaced.map(name => actionType(name, 'fetch')) },
  };
};
const BOTH = ['followUser', 'unfollowUser'];
const follow = (userId: string) => ask('followUser', { userId }, `me/follow/${userId}`, BOTH);
const unfollow = (userId: string) => ask('unfollowUser', { userId }, `me/follow/${userId}`, BOTH);
const add = (productId: string) => ask('addToCart', { productId }, `closet/${productId}`, []);
const remove = (productId: string) =>
  ask('removeFromCart', { productId }, `closet/${productId}`, ['addToCart']);

const start = async () => {
  const app = await startApp({ signedInAs: aCustomer() });
  const { store, service } = app;
  return {
    ...app,
    fail: (wishes: readonly Wish[]) => {
      for (const { action, about } of wishes) {
        store.dispatch(queueForLater({ action, about }));
      }
    },
    isQueueEmpty: () => network.selectors.selectIsQueueEmpty(store.getState()),
    getFollows: () =>
      service.requests
        .filter(({ path }) => path.startsWith('/api/v1/follow/'))
        .map(({ method, path }) => `${method} ${path.split('/').at(-1)}`),
  };
};

test('the latest of two opposite wishes is sent when the network is back', async () => {
  const { store, fail, getFollows, isQueueEmpty } = await start();
  fail([follow('a'), follow('b'), unfollow('a')]);
  // What a finished request reports comes in a batch, and sends nothing.
  store.dispatch(batch('X', [connectionChanged(false), connectionChanged(true)]));
  expect(isQueueEmpty()).toBe(false);

  store.dispatch(connectionChanged(true));
  expect(isQueueEmpty()).toBe(true);
  await eventually(() => expect(getFollows().sort()).toEqual(['DELETE a', 'POST b']));
});

const PATHS = { follow: '/api/v1/follow/a', cart: '/api/shop/cart/item/v1' };

test.each([
  ['an unfollow', PATHS.follow, follow('a'), unfollow('a'), ['DELETE']],
  ['an unfollow of somebody else', PATHS.follow, follow('a'), unfollow('b'), []],
  ['a removal', PATHS.cart, add('p'), remove('p'), ['DELETE']],
  ['an addition', PATHS.cart, remove('p'), add('p'), ['DELETE', 'POST']],
])('%s goes out after what waited, or in its place', async (_, path, older, newer, expected) => {
  const { store, service, fail, isQueueEmpty } = await start();
  fail([older]);
  store.dispatch(newer.action);
  expect(isQueueEmpty()).toBe(expected.length > 0);
  const getMethods = () =>
    service.requests.filter(request => request.path === path).map(({ method }) => method);
  await eventually(() => expect(getMethods()).toEqual(expected));
});

test('signing out forgets what waited, and keeps whether there is a network', async () => {
  const { store, fail, isQueueEmpty } = await start();
  fail([follow('a')]);
  store.dispatch(batch('X', [connectionChanged(false)]));
  store.dispatch(credentials.creators.clear());
  expect(isQueueEmpty()).toBe(true);
  expect(network.selectors.selectIsConnected(store.getState())).toBe(false);
});
