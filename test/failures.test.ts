/*
 * Checks what the app does when its server fails, refuses or cannot be reached: how often it asks
 * again, what the customer is told, and what is fetched once a connection is back. `start` gives
 * each test a signed-in app with readers for the notice, the connection and the tracked events.
 * The tests of a lost connection share one path: script the losses with `service.answer`,
 * dispatch, wait until `isConnected` is false, then dispatch `connectionChanged(true)`. The
 * scripted answer has to be in place before the dispatch, and its `times` decides which request is
 * the first to succeed.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useNoConnectionNotice } from '@/app/services/notices';
import { analyticsClient } from '@/platform/analytics/client';
import { auth } from '@/state/account/auth';
import { stylist } from '@/state/messages/stylist';
import { searchBoxProducts } from '@/state/search/searchBox';
import { shopGroupsSearch } from '@/state/search/shopGroupsSearch';
import { network } from '@/state/shell/network';
import { followUser } from '@/state/social/followUser';
import { userPosts } from '@/state/social/userPosts';
import { aCustomer } from '../service/builders/aCustomer';
import { noticeOf } from './notice';
import { eventually, startApp } from './startApp';

// The other build settings stay real. Tracking is switched on so that events get as far as the
// mocked client below, where `getEvents` reads them.
jest.mock('@/config/build', () => ({
  ...jest.requireActual('@/config/build'),
  TRACKING_ENABLED: true,
}));
jest.mock('@/platform/analytics/client', () => ({ analyticsClient: { track: jest.fn() } }));

const POSTS = 'GET /api/user-content/mixed/v2';
const FOLLOW = 'POST /api/v1/follow/:id';

const start = async () => {
  // The mocked client is shared by all tests of the file, so the events of an earlier one are
  // dropped first.
  jest.mocked(analyticsClient.track).mockClear();
  const app = await startApp({ signedInAs: aCustomer({ following: 3 }) });
  const { store, service, wrapper } = app;
  // No screen is drawn in these tests, so the hook is run by itself, on the same store through the
  // app's wrapper.
  renderHook(useNoConnectionNotice, { wrapper });
  return {
    ...app,
    getNotice: () => noticeOf(store),
    isConnected: () => network.selectors.selectIsConnected(store.getState()),
    getEvents: () => jest.mocked(analyticsClient.track).mock.calls.map(([event]) => event),
    /** Waits for three requests, and gives the whole seconds between them. */
    getPauses: async (route: typeof POSTS | typeof FOLLOW) => {
      // Needs a route that the test has not asked before, as the pauses are taken from the first
      // three requests to it.
      for (const count of [2, 3]) {
        await eventually(() => expect(service.requestsTo(route)).toHaveLength(count));
      }
      // Pauses are rounded down after adding 50 ms, so one of 960 ms still counts as 1. The first
      // is capped at 1 and the second at 2: requests at 0, 1040 and 4440 ms are 1040 and 3400 ms
      // apart and give [1, 2]. A pause that is too short still shows as a lower number.
      const [first = 0, second = 0, third = 0] = service.requestsTo(route).map(({ time }) => time);
      // A busy machine only adds to a pause.
      return [second - first, third - second].map((pause, index) =>
        Math.min(Math.floor((pause + 50) / 1000), index + 1),
      );
    },
  };
};

test('a server in trouble is asked three times; then the customer is told', async () => {
  const { store, service, getNotice, isConnected, getEvents, getPauses } = await start();
  service.answer(POSTS, { status: 503 });
  act(() => {
    store.dispatch(userPosts.creators.fetch({ data: { userId: 'ann' } }));
  });
  expect(await getPauses(POSTS)).toEqual([1, 2]);
  await eventually(() => expect(isConnected()).toBe(false));
  // One event for the whole failed fetch, not one for each of its three tries.
  expect(getEvents()).toEqual(['error_handled']);
  await eventually(() =>
    expect(getNotice()).toEqual({
      title: 'Ooops, connection error',
      body: 'We lost connection to the server',
    }),
  );
});

test('a refusal is told in the server’s words, once', async () => {
  const { store, service, getNotice, isConnected } = await start();
  service.answer(POSTS, { status: 400, body: { code: 'CRT003', message: 'Sold out' } });
  store.dispatch(
    userPosts.creators.fetch({ data: { userId: 'ann' }, showErrorNotification: true }),
  );
  await eventually(() => expect(getNotice()).toEqual({ title: 'Sold out' }));
  // Unlike the 503 above, a 400 is asked once, and it leaves the connection counted as up.
  expect(service.requestsTo(POSTS)).toHaveLength(1);
  expect(isConnected()).toBe(true);
});

test('what a screen could not read without a connection comes when there is one', async () => {
  const { store, service, isConnected } = await start();
  // Six losses are three tries for each of the two users, so the seventh request gets the
  // service's own answer.
  service.answer(POSTS, { connection: 'lost', times: 6 });
  const fetch = (userId: string) => store.dispatch(userPosts.creators.fetch({ data: { userId } }));
  const getPosts = (userId: string) => userPosts.selectors.selectItems(store.getState(), userId);
  act(() => void ['mira', 'yuna'].map(fetch));
  await eventually(() => expect(service.requestsTo(POSTS)).toHaveLength(6));
  await eventually(() => expect(isConnected()).toBe(false));
  // The customer has opened this one again.
  act(() => void fetch('mira'));
  await eventually(() => expect(getPosts('mira')).not.toEqual([]));
  // Success for one user does not bring the other's posts along; those wait for the report of a
  // connection.
  expect(getPosts('yuna')).toEqual([]);

  act(() => void store.dispatch(network.creators.connectionChanged(true)));
  await eventually(() => expect(getPosts('yuna')).not.toEqual([]));
  act(() => void store.dispatch(network.creators.connectionChanged(true)));
  // Six lost requests, one for opening Mira again and one for Yuna after the first report. The
  // second report finds nothing left to fetch.
  expect(service.requestsTo(POSTS)).toHaveLength(8);
});

test('so do the results of a search, unless another text was searched for since', async () => {
  const { store, service, isConnected } = await start();
  const RESULTS = 'POST /shop/discover/products/search/v1';
  const GROUPS = 'POST /shop/discover/groups/search/v1';
  const findGroups = (query: string) =>
    act(() => void store.dispatch(shopGroupsSearch.creators.fetch({ data: { query } })));
  // Searches for a text whose three tries are all lost, and returns when the app has noticed. The
  // route is used twice in this test, so the wait counts from `sent`: with 4 requests before, it
  // ends at 7.
  const search = async (query: string) => {
    service.answer(RESULTS, { connection: 'lost', times: 3 });
    const sent = service.requestsTo(RESULTS).length;
    act(
      () =>
        void store.dispatch(
          searchBoxProducts.creators.fetch({ data: { query, page: 1, limit: 10 } }),
        ),
    );
    await eventually(() => expect(service.requestsTo(RESULTS)).toHaveLength(sent + 3));
    await eventually(() => expect(isConnected()).toBe(false));
  };
  const reconnect = () => act(() => void store.dispatch(network.creators.connectionChanged(true)));
  const hasResults = () => searchBoxProducts.selectors.selectHasItems(store.getState());

  service.answer(GROUPS, { connection: 'lost', times: 3 });
  findGroups('coat');
  await search('coat');
  await eventually(() => expect(service.requestsTo(GROUPS)).toHaveLength(3));
  reconnect();
  await eventually(() => expect(hasResults()).toBe(true));

  await search('dress');
  findGroups('bag');
  // Three lost tries for `coat`, its repeat after the reconnection, and the one for `bag`, which
  // is no longer lost.
  await eventually(() => expect(service.requestsTo(GROUPS)).toHaveLength(5));
  reconnect();
  // `dress` is not fetched again, because `bag` was searched for since. Results alone would prove
  // little this soon after the dispatch; the loading flag shows that no request has begun.
  expect([hasResults(), searchBoxProducts.selectors.selectLoading(store.getState())]).toEqual([
    false,
    false,
  ]);
});

test('a follow that found no server goes out when there is one, and counts once', async () => {
  const { store, service, isConnected, getPauses } = await start();
  const getFollowing = () => auth.selectors.selectFollowingCount(store.getState());
  service.answer(FOLLOW, { connection: 'lost', times: 3 });
  const userId = service.world.people[0]?._id ?? '';
  act(() => {
    store.dispatch(followUser.creators.fetch({ data: { userId } }, { retry: true }));
  });
  // Used only to wait for the three tries; the pauses themselves are checked in the first test.
  await getPauses(FOLLOW);
  await eventually(() => expect(isConnected()).toBe(false));
  // The customer starts with 3, and the new follow is counted although no try has reached the
  // server.
  expect(getFollowing()).toBe(4);

  act(() => {
    store.dispatch(network.creators.connectionChanged(true));
  });
  await eventually(() =>
    expect(followUser.selectors.selectItemError(store.getState(), userId)).toBeUndefined(),
  );
  // Three lost tries and the one after the reconnection. The count stays at 4, so the repeat does
  // not add the same person again.
  expect(service.requestsTo(FOLLOW)).toHaveLength(4);
  expect(getFollowing()).toBe(4);
});

test('a list keeps its further pages when the connection is back', async () => {
  const { store, service, isConnected } = await start();
  const getPosts = () => userPosts.selectors.selectItems(store.getState(), 'mira');
  const fetch = (creator: 'fetch' | 'fetchMore', last?: string) =>
    act(
      () =>
        new Promise<void>(done =>
          store.dispatch(
            userPosts.creators[creator]({
              data: { userId: 'mira', limit: 2, last },
              // Called on failure as well as on success. The second fetch below loses all its
              // tries, and the wait for it must still end.
              onOutcome: () => done(),
            }),
          ),
        ),
    );
  await fetch('fetch');
  service.answer(POSTS, { connection: 'lost', times: 3 });
  await fetch('fetch');
  expect(isConnected()).toBe(false);
  // The posts of the first page outlive the failed refresh, and the last of them is the cursor for
  // the next page.
  await fetch('fetchMore', getPosts().at(-1));
  const posts = getPosts();
  expect(posts.length).toBeGreaterThan(2);

  act(() => void store.dispatch(network.creators.connectionChanged(true)));
  // Fetching the lost first page now would put two posts in place of the longer list. The check
  // follows the dispatch directly, so the loading flag is what shows that no fetch has begun.
  expect(userPosts.selectors.selectItemLoading(store.getState(), 'mira')).toBe(false);
  expect(getPosts()).toEqual(posts);
});

test('a simple slice also tries again, reports a lost connection, and fills after it', async () => {
  const { store, service, isConnected } = await start();
  // The losses use up the three tries, so the fetch that the reconnection sets off is the first to
  // be answered with the person's record.
  service.answer('GET /api/user/:id', { connection: 'lost', times: 3 });
  act(() => void store.dispatch(stylist.creators.fetch({ data: 'mira' })));
  await eventually(() => expect(isConnected()).toBe(false));
  act(() => void store.dispatch(network.creators.connectionChanged(true)));
  await eventually(() =>
    expect(stylist.selectors.selectStylistName(store.getState())).toBe('Mira'),
  );
});
