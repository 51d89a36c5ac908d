import { aCustomer } from '../../../service/builders/aCustomer';
import { eventually, startApp } from '../../../test/startApp';
import { credentials } from '../account/credentials';
import { type Action, actionType, batch } from '../kit';
import { connectionChanged, queueForLater } from '../kit/network';
import { network } from './network';

const ask = (slice: string, data: object): Action => ({
  type: actionType(slice, 'fetch'),
  payload: { data },
  meta: { retry: true },
});
const follow = (userId: string) => ask('followUser', { userId });
const unfollow = (userId: string) => ask('unfollowUser', { userId });
const add = (productId: string) => ask('addToCart', { productId });
const remove = (productId: string) => ask('removeFromCart', { productId });

const start = async () => {
  const app = await startApp({ signedInAs: aCustomer() });
  const { store, service } = app;
  return {
    ...app,
    fail: (actions: readonly Action[]) => {
      for (const action of actions) {
        store.dispatch(queueForLater(action));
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

test.each([
  ['an unfollow', follow('a'), unfollow('a'), true],
  ['an unfollow of somebody else', follow('a'), unfollow('b'), false],
  ['a removal', add('p'), remove('p'), true],
  ['an addition', remove('p'), add('p'), true],
])('%s that gets through is not undone by what waited', async (_, older, newer, isVoid) => {
  const { store, fail, isQueueEmpty } = await start();
  fail([older]);
  store.dispatch(newer);
  expect(isQueueEmpty()).toBe(isVoid);
});

test('signing out forgets what waited, and keeps whether there is a network', async () => {
  const { store, fail, isQueueEmpty } = await start();
  fail([follow('a')]);
  store.dispatch(batch('X', [connectionChanged(false)]));
  store.dispatch(credentials.creators.clear());
  expect(isQueueEmpty()).toBe(true);
  expect(network.selectors.selectIsConnected(store.getState())).toBe(false);
});
