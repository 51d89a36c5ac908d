/*
 * Checks how REST requests and the customer's tokens affect each other, by running the app against
 * a fake service. Most tests start signed in, make the token expire or the service refuse it, send
 * a plain request, and then look at two sides: the headers the service received and the
 * credentials left in the store. Error reporting is mocked, so that reports can be read back.
 */
import { api } from '@/api/client';
import { captureException } from '@/platform/errorReporting/report';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { keychain } from '@/state/account/keychain';
import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';

const { selectAccessToken, selectExpiresTs, selectRefreshToken, selectState } =
  credentials.selectors;
const { revalidateExpiresTs, clear } = credentials.creators;

const TOKENS = 'POST /api/auth/token';
/**
 * Stands for an ordinary request; the tests care about its headers and status, not about its
 * content.
 */
const ANYTHING = 'GET /api/config';
const ask = () => api.get('/api/config');

// Jest's Babel transform lifts this call above the imports, so the app's own modules get the
// mocked reporter too.
jest.mock('@/platform/errorReporting/report');

const startSignedIn = async () => {
  const app = await startApp({ signedInAs: aCustomer() });
  const { service, store } = app;
  return {
    ...app,
    // These helpers are functions because the store changes during a test; a value read here would
    // stay that of the start.
    isSignedIn: () => auth.selectors.selectIsAuthenticated(store.getState()),
    getToken: () => selectAccessToken(store.getState()),
    // One entry per request, in order of sending; undefined stands for a request without a token.
    getSentTokens: () => service.requestsTo(ANYTHING).map(({ headers }) => headers.authorization),
    // Sets the expiry to 0 and leaves the tokens, so the next request has to refresh first.
    expire: () => store.dispatch(revalidateExpiresTs()),
  };
};

test('a request says which app sends it, and carries a token only when signed in', async () => {
  const { store, service, getToken } = await startSignedIn();
  // Read before clear, which removes it from the store.
  const token = getToken();
  await ask();
  store.dispatch(clear());
  await ask();
  const [signedIn, guest] = service.requestsTo(ANYTHING);
  expect(signedIn?.headers).toMatchObject({
    'app-platform': 'android',
    authorization: `Bearer ${token}`,
  });
  expect(signedIn?.headers).toHaveProperty('app-version');
  expect(guest?.headers).toHaveProperty('codepush-version');
  expect(guest?.headers).not.toHaveProperty('authorization');
});

test('requests that find the token expired wait for one refresh', async () => {
  const { store, service, expire, getToken, getSentTokens } = await startSignedIn();
  const old = getToken();
  // Read before the requests, since a refresh may replace it along with the access token.
  const refresh_token = selectRefreshToken(store.getState());
  expire();
  await Promise.all([ask(), ask(), ask()]);
  // An empty rest proves that the three requests shared one refresh.
  const [refresh, ...others] = service.requestsTo(TOKENS);
  expect(others).toEqual([]);
  expect(refresh?.body).toEqual({
    refresh_token,
    grant_type: 'refresh_token',
    client_id: auth.selectors.selectEmail(store.getState()),
  });
  // The refresh bypasses the transform that adds headers. Going through it, the refresh would
  // itself look for a valid token.
  expect(refresh?.headers).not.toHaveProperty('app-version');
  expect(refresh?.headers).not.toHaveProperty('authorization');
  expect(getToken()).not.toBe(old);
  expect(getSentTokens()).toEqual(Array(3).fill(`Bearer ${getToken()}`));
});

// The last column tells whether the customer stays signed in. Only the 401 signs out; a 404, a 503
// and a lost connection say nothing certain about the refresh token.
test.each([
  ['is refused', { status: 401, body: { code: 'AUTH001' } }, false],
  ['finds nothing', { status: 404, body: {} }, true],
  ['meets a failing server', { status: 503 }, true],
  ['loses the connection', { connection: 'lost' }, true],
])('after a refresh that %s, requests go as a guest’s', async (_, answer, staysSignedIn) => {
  const { service, expire, getSentTokens, isSignedIn } = await startSignedIn();
  service.answer(TOKENS, answer);
  expire();
  await Promise.all([ask(), ask()]);
  // The requests are still sent, only without a token.
  expect(getSentTokens()).toEqual([undefined, undefined]);
  expect(isSignedIn()).toBe(staysSignedIn);

  // No refresh is in flight any more.
  service.clearAnswers();
  // The failed refresh stored nothing, so a customer who is still signed in has an expired token
  // and refreshes anew. Entry 2 is this third request.
  await ask();
  expect(!!getSentTokens()[2]).toBe(staysSignedIn);
});

test('tokens that arrive after the sign-out are not kept', async () => {
  const { store, service, expire, getSentTokens } = await startSignedIn();
  // The delay leaves time to sign out while the refresh is under way.
  service.answer(TOKENS, {
    delay: 500,
    body: { access_token: 'a', refresh_token: 'r', expires_in: 60_000, token_type: 'Bearer' },
  });
  expire();
  const answer = ask();
  // Signing out before the refresh is sent would test a plain guest instead.
  await eventually(() => expect(service.requestsTo(TOKENS)).toHaveLength(1));
  store.dispatch(clear());
  await answer;
  // The refresh token in the store no longer equals the one sent, so the answer is dropped.
  expect(selectState(store.getState())).toMatchObject({ access_token: null, refresh_token: null });
  expect(getSentTokens()).toEqual([undefined]);
});

test.each(['AUTH450', 'AUTH004'])('%s only asks for a new token', async code => {
  const { store, service, isSignedIn } = await startSignedIn();
  service.answer(ANYTHING, { status: 401, body: { code } });
  expect(await ask()).toMatchObject({ ok: false, status: 401 });
  expect(isSignedIn()).toBe(true);
  // An expiry of 0 makes the next request refresh; the refused one is not repeated and its 401
  // reaches the caller.
  expect(selectExpiresTs(store.getState())).toBe(0);
});

test('any other refusal of the token signs out, unless a newer one has taken its place', async () => {
  const { store, service, isSignedIn, expire } = await startSignedIn();
  // The first answer takes a second, long enough for another request to renew the token meanwhile.
  service.answer(ANYTHING, { status: 401, delay: 1000 });
  const late = ask();
  await eventually(() => expect(service.requestsTo(ANYTHING)).toHaveLength(1));
  expire();
  // Another route, so this request is not refused; it triggers the refresh that replaces the
  // token.
  await api.get('/api/user/me/v2');
  await late;
  expect(isSignedIn()).toBe(true);

  // This request carries the current token, so the same 401 now counts.
  await ask();
  expect(isSignedIn()).toBe(false);
  expect(store.getState()['@state/app']).toMatchObject({ apiLogoutError: true });
});

// The ë takes two bytes in UTF-8, so the first row also checks that claims are decoded as UTF-8
// and not byte by byte.
test.each([
  ['claims', `head.${Buffer.from('{"sub":"Zoë"}').toString('base64url')}.sign`, { sub: 'Zoë' }],
  ['no readable claims', 's3cret', { parseTokenError: 'The token is no JSON Web Token' }],
])('a forced sign-out is reported with %s, never with the token', async (_, token, claims) => {
  const { store, service } = await startSignedIn();
  // Only the access token is swapped; the expiry stays, so the token is sent without a refresh.
  const kept = { ...selectState(store.getState()), access_token: token };
  store.dispatch(keychain.creators.setKeychain({ email: 'joe@mivo.test', credentials: kept }));
  // The answer repeats the token, to prove that the report drops it.
  const body = { code: 'AUTH014', access_token: token };
  service.answer(ANYTHING, { status: 401, body });
  await ask();
  const [error, context] = jest.mocked(captureException).mock.lastCall ?? [];
  expect(error).toMatchObject({ name: 'TokenError', message: 'Autologout' });
  expect(context?.extra).toMatchObject({ status: 401, data: { code: 'AUTH014' }, claims });
  expect(JSON.stringify(context)).not.toContain(token);
});

test('a refusal says nothing about a guest', async () => {
  const { store, service } = await startApp();
  service.answer(ANYTHING, { status: 401, body: { code: 'AUTH014' } });
  const before = store.getState();
  await ask();
  // toBe compares references: no action may have changed the state at all.
  expect(store.getState()).toBe(before);
});

// In the second row an expiresTs of 1 is long past, and there is no refresh token to renew with.
test.each([
  ['any', null],
  [
    'one that can be renewed',
    { access_token: 'old', refresh_token: null, expiresTs: 1, token_type: 'Bearer' },
  ],
])('an e-mail without a token, or without %s, signs out', async (_, kept) => {
  const { store, isSignedIn } = await startSignedIn();
  store.dispatch(keychain.creators.setKeychain({ email: 'joe@mivo.test', credentials: kept }));
  // The keychain alone does not sign out; the next request finds the gap.
  expect(isSignedIn()).toBe(true);
  await ask();
  expect(isSignedIn()).toBe(false);
});
