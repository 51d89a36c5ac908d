import { api } from '@/api/client';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { aCustomer } from '../../../service/builders/aCustomer';
import { eventually, startApp } from '../../../test/startApp';

const { selectAccessToken, selectExpiresTs, selectState } = credentials.selectors;
const { revalidateExpiresTs, clear } = credentials.creators;

const TOKENS = 'POST /api/auth/token';
const ANYTHING = 'GET /api/config';
const ask = () => api.get('/api/config');

const startSignedIn = async () => {
  const app = await startApp({ signedInAs: aCustomer() });
  const { service, store } = app;
  return {
    ...app,
    isSignedIn: () => auth.selectors.selectIsAuthenticated(store.getState()),
    getToken: () => selectAccessToken(store.getState()),
    getSentTokens: () => service.requestsTo(ANYTHING).map(({ headers }) => headers.authorization),
    expire: () => store.dispatch(revalidateExpiresTs()),
  };
};

test('a request says which app sends it, and carries a token only when signed in', async () => {
  const { store, service, getToken } = await startSignedIn();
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
  const { service, expire, getToken, getSentTokens } = await startSignedIn();
  const old = getToken();
  expire();
  await Promise.all([ask(), ask(), ask()]);
  expect(service.requestsTo(TOKENS)).toHaveLength(1);
  expect(service.requestsTo(TOKENS)[0]?.headers).not.toHaveProperty('app-version');
  expect(getToken()).not.toBe(old);
  expect(getSentTokens()).toEqual(Array(3).fill(`Bearer ${getToken()}`));
});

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
  expect(getSentTokens()).toEqual([undefined, undefined]);
  expect(isSignedIn()).toBe(staysSignedIn);

  // The slot for refreshes is free again.
  service.clearAnswers();
  await ask();
  expect(!!getSentTokens()[2]).toBe(staysSignedIn);
});

test('tokens that arrive after the sign-out are not kept', async () => {
  const { store, service, expire, getSentTokens } = await startSignedIn();
  service.answer(TOKENS, {
    delay: 50,
    body: { access_token: 'a', refresh_token: 'r', expires_in: 60_000, token_type: 'Bearer' },
  });
  expire();
  const answer = ask();
  await eventually(() => expect(service.requestsTo(TOKENS)).toHaveLength(1));
  store.dispatch(clear());
  await answer;
  expect(selectState(store.getState())).toMatchObject({ access_token: null, refresh_token: null });
  expect(getSentTokens()).toEqual([undefined]);
});

test.each(['AUTH450', 'AUTH004'])('%s only asks for a new token', async code => {
  const { store, service, isSignedIn } = await startSignedIn();
  service.answer(ANYTHING, { status: 401, body: { code } });
  expect(await ask()).toMatchObject({ ok: false, status: 401 });
  expect(isSignedIn()).toBe(true);
  expect(selectExpiresTs(store.getState())).toBe(0);
});

test('any other refusal of the token signs out, unless a newer one has taken its place', async () => {
  const { store, service, isSignedIn, expire } = await startSignedIn();
  service.answer(ANYTHING, { status: 401, delay: 100 });
  const late = ask();
  await eventually(() => expect(service.requestsTo(ANYTHING)).toHaveLength(1));
  expire();
  await api.get('/api/user/me/v2');
  await late;
  expect(isSignedIn()).toBe(true);

  await ask();
  expect(isSignedIn()).toBe(false);
  expect(store.getState()['@state/app']).toMatchObject({ apiLogoutError: true });
});

test('an e-mail without a token signs out', async () => {
  const { store, isSignedIn } = await startSignedIn();
  store.dispatch({
    type: '@STATE/KEYCHAIN_SET_KEYCHAIN',
    payload: { email: 'joe@mivo.test', credentials: null },
  });
  expect(isSignedIn()).toBe(true);
  await ask();
  expect(isSignedIn()).toBe(false);
});
