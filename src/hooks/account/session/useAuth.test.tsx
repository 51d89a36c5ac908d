/*
 * Runs `useAuth` in a started app and checks what the customer and analytics would notice: stored
 * state, notices, events and the requests sent. `startSignIn` builds the setting anew for each
 * test: a known account, a route that supplies `context`, and a recorder of the store's actions.
 * The tests then steer the service, either with a fixed answer for a route or with `hold`, which
 * keeps a request waiting while something else happens. The analytics module is mocked, so its
 * calls can be read back.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { login, registerGoogle } from '@/api/endpoints/account';
import { track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { signIn } from '@/state/account/signIn';
import { guestProducts } from '@/state/closet/guestProducts';
import { guestVotes } from '@/state/feed/guestVotes';
import { connectionChanged } from '@/state/kit/network';
import { referral } from '@/state/shell/referral';
import { aCustomer } from '~/service/builders/aCustomer';
import { hold } from '~/test/hold';
import { eventually, startApp } from '~/test/startApp';
import { watchActions } from '~/test/watchActions';
import { useAuth } from './useAuth';
import { useLogout } from './useLogout';
import { useOnAuthChange } from './useOnAuthChange';

jest.mock('@/platform/analytics/track');

const TOKENS = 'POST /api/auth/token';
const USER = 'GET /api/user/me/v2';
const CART = 'POST /api/shop/cart/item/multi/v1';
const WRONG = 'Something went wrong. Please try again.';
const ada = aCustomer({ email: 'ada@shop.test' });

const startSignIn = async (options: Partial<Parameters<typeof useAuth>[0]> = {}) => {
  jest.mocked(track).mockClear();
  const app = await startApp();
  const { store, service, wrapper: Wrapper } = app;
  service.world.accounts.add(ada, 'secret');

  const { actions: told } = watchActions(store);

  const route = { key: 'SignIn-1', name: 'SignIn', params: { context: 'menu' } };
  const onAuthChange = jest.fn();
  const { result, unmount } = renderHook(
    () => {
      useOnAuthChange(
        () => onAuthChange('in'),
        () => onAuthChange('out'),
      );
      return useAuth({ type: 'login', ...options });
    },
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <NavigationRouteContext value={route}>
          <Wrapper>{children}</Wrapper>
        </NavigationRouteContext>
      ),
    },
  );
  // Gives the bare promise, so that a test can do something while the request is under way.
  // `signIn` below wraps it in `act` for tests that just wait for the end.
  const attempt = (client_secret = 'secret', optionalRegistration = false) =>
    result.current({
      request: login,
      values: { client_id: ada.email, client_secret },
      optionalRegistration,
    });
  const find = (type: string) => told.filter(action => action.type === type);
  return {
    ...app,
    unmount,
    onAuthChange,
    signIn: (client_secret?: string, optionalRegistration?: boolean) =>
      act(() => attempt(client_secret, optionalRegistration)),
    attempt,
    signInWithGoogle: () =>
      act(() =>
        result.current({
          request: registerGoogle,
          values: { email: ada.email, accessToken: 'proof' },
        }),
      ),
    getEmail: () => auth.selectors.selectEmail(store.getState()),
    // Reads the last loader action and not the state: false means that the loader was hidden,
    // undefined that no such action was sent at all.
    isLoaderShown: () => find('@STATE/GATES_SET_IS_LOADER_VISIBLE').at(-1)?.payload,
    getNotices: () => find('@STATE/NOTIFICATIONS_SHOW').map(({ payload }) => payload),
    find,
    getEvents: () => jest.mocked(track).mock.calls.map(([name]) => name),
  };
};

test('signing in stores the tokens, loads the customer and tells of it', async () => {
  const onSuccess = jest.fn();
  const app = await startSignIn({ onSuccess });
  await app.signIn();
  expect(app.getEmail()).toBe(ada.email);
  expect(app.isLoaderShown()).toBe(false);
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(app.onAuthChange.mock.calls).toEqual([['in']]);
  expect(app.getEvents()).toEqual(['sign_in_tapped', 'login_success']);
  expect(track).toHaveBeenCalledWith('sign_in_tapped', { context: 'menu', network: 'direct' });
  // The header shows that the tokens were stored before the customer was asked for.
  expect(app.service.requestsTo(USER)[0]?.headers.authorization).toMatch(/^Bearer /);
});

test('a guest’s cart moves into the account before the customer is loaded', async () => {
  const app = await startSignIn();
  act(() => {
    app.store.dispatch(guestProducts.creators.add({ productId: 'p1', quantity: 2 }));
  });
  // A refused cart is no reason to stop: `loadCustomer` breaks off only at a dropped request, so
  // with this 400 it goes on to the customer.
  app.service.answer(CART, { status: 400, body: { code: 'X' } });
  await app.signIn();
  expect(app.service.requestsTo(CART)[0]?.body).toEqual({
    data: [{ productItemId: 'p1', quantity: 2, source: [] }],
  });
  expect(app.getEmail()).toBe(ada.email);
});

test('what another window adds to a guest’s cart while that moves stays in it', async () => {
  const app = await startSignIn();
  const add = (productId: string) =>
    act(() => void app.store.dispatch(guestProducts.creators.add({ productId, quantity: 1 })));
  add('p1');
  const answer = hold(app, CART);
  const attempt = app.attempt();
  await eventually(() => expect(app.service.requestsTo(CART)).toHaveLength(1));
  // The move was sent with p1 alone, and `endMove` gets that same list. Clearing the whole cart
  // instead would lose p2, which came in between.
  add('p2');
  answer({ body: {} });
  await act(() => attempt);
  expect(guestProducts.selectors.selectListItems(app.store.getState())).toEqual(['p2']);
});

test('a sign-in tells who invited the customer, and not who invited the last one', async () => {
  const app = await startSignIn();
  act(() => {
    app.store.dispatch(referral.creators.setReferral({ data: { userFollowHash: 'abcd1234' } }));
  });
  // The server refused the old session while the link was opened.
  act(() => void app.store.dispatch(credentials.creators.clear()));
  await app.signIn();
  // `useLogout` forgets the referral before it clears the credentials. The clearing above, done
  // without it, leaves the referral in place, so the first request carries the hash and the second
  // does not.
  act(renderHook(useLogout, { wrapper: app.wrapper }).result.current);
  await app.signIn();
  expect(app.service.bodiesOf(TOKENS)).toEqual([
    expect.objectContaining({ userFollowHash: 'abcd1234' }),
    expect.not.objectContaining({ userFollowHash: 'abcd1234' }),
  ]);
});

test('a guest whose sign-in fails keeps cart and votes', async () => {
  const { store, service, signIn: attempt } = await startSignIn();
  act(() => {
    store.dispatch(guestProducts.creators.add({ productId: 'p1', quantity: 2 }));
    store.dispatch(guestVotes.creators.voteAsGuest({ data: { recommended: ['look'] } }));
  });
  service.answer(CART, { status: 503, body: 'Busy' });
  service.answer(USER, { connection: 'lost' });
  await attempt();
  // Coming back online must not start the customer's request again: `giveUp` has discarded the
  // tokens and reset the request.
  store.dispatch(connectionChanged(true));
  expect(guestProducts.selectors.selectListItems(store.getState())).toEqual(['p1']);
  expect(guestVotes.selectors.selectVotesCount(store.getState())).toBe(1);
  expect(credentials.selectors.selectAccessToken(store.getState())).toBeNull();
  expect(auth.selectors.selectLoading(store.getState())).toBeFalsy();
});

test('a provider’s sign-in that made the account counts as a registration', async () => {
  // `type` is still 'login' here. With a provider other than the default, `is_new_user` in the
  // answer decides which events are sent.
  const app = await startSignIn({ network: 'google' });
  await app.signInWithGoogle();
  expect(app.getEvents()).toEqual([
    'create_account_tapped',
    'register_success',
    'register_success_mobile',
  ]);
});

test('valid tokens of somebody whose record never loaded don’t keep the new ones out', async () => {
  const app = await startSignIn();
  const bob = app.service.world.accounts.add(aCustomer({ email: 'bob@shop.test' }));
  // Bob's tokens are valid but no customer is loaded. Without `revalidateExpiresTs` before
  // `setCredentials` they would stay, and Ada's would be turned away.
  app.store.dispatch(credentials.creators.setCredentials(app.service.world.accounts.issue(bob)));
  await app.signIn();
  expect(app.getEmail()).toBe(ada.email);
});

test('a refusal is told, or leads to the registration where that is offered', async () => {
  const onError = jest.fn();
  const app = await startSignIn({ onError });
  const body = { code: 'AUTH014', message: 'Wrong password' };
  app.service.answer(TOKENS, { status: 401, body });
  // The same 401 is met twice. With registration offered, the code AUTH014 leads to that step,
  // with no notice, event or `onError`, and the typed values are kept for it.
  await app.signIn('wrong', true);
  expect(signIn.selectors.selectState(app.store.getState())).toEqual({
    step: 'REGISTER',
    client_id: ada.email,
    client_secret: 'wrong',
  });
  expect([app.getNotices(), app.getEvents()]).toEqual([[], []]);
  expect(onError).not.toHaveBeenCalled();

  // The answer set above still holds, but without the offer the refusal is told in the server's
  // own words.
  await app.signIn('wrong');
  expect(app.getNotices()).toEqual([{ title: 'Wrong password' }]);
  expect(app.getEvents()).toEqual(['sign_in_tapped', 'login_failed']);
  expect(app.isLoaderShown()).toBe(false);
  expect(onError).toHaveBeenCalledTimes(1);
});

test('a sign-in that was closed meanwhile does not open again with what was typed', async () => {
  const app = await startSignIn();
  const refuse = hold(app, TOKENS);
  const attempt = app.attempt('wrong', true);
  await eventually(() => expect(app.service.requestsTo(TOKENS)).toHaveLength(1));
  // Unmounting ends the visit, so `getIsHere` gives false when the refusal arrives and
  // `setRegistration` is not dispatched.
  app.unmount();
  refuse({ status: 401, body: { code: 'AUTH014' } });
  await attempt;
  expect(signIn.selectors.selectIsInitial(app.store.getState())).toBe(true);
});

// The rows leave the attempt by different ways: a 401 after the tokens are stored ends as
// 'signedOut', a customer that does not load or has no e-mail as 'failed', and an answer without
// `access_token` as 'refused'. The notice is the same for all.
test.each([
  ['refuses the new tokens', CART, { status: 401, body: { code: 'AUTH001' } }],
  ['refuses them a little later', USER, { status: 401, body: { code: 'AUTH001' } }],
  ['fails to load the customer', USER, { status: 400, body: { code: 'X' } }],
  ['sends nothing for the customer', USER, { status: 204 }],
  ['sends a customer without an e-mail', USER, { body: { user: {} } }],
  ['grants no token', TOKENS, { body: { token_type: 'Bearer' } }],
] as const)(
  'a server that %s ends the attempt, and the next one works',
  async (_, route, answer) => {
    const app = await startSignIn();
    act(() => {
      // Without something in the cart no cart request would be sent, and the first row would meet
      // no refusal.
      app.store.dispatch(guestProducts.creators.add({ productId: 'p1', quantity: 2 }));
    });
    app.service.answer(route, answer);
    await app.signIn();
    await eventually(() => expect(app.getNotices()).toEqual([{ title: WRONG }]));
    expect(app.isLoaderShown()).toBe(false);
    expect(credentials.selectors.selectAccessToken(app.store.getState())).toBeNull();

    app.service.clearAnswers();
    await app.signIn();
    expect(app.getEmail()).toBe(ada.email);
    // The attempt that broke off did not count as signed in, even where its tokens had been stored
    // for a while, so there is one 'in' and no 'out'.
    expect(app.onAuthChange.mock.calls).toEqual([['in']]);
  },
);
