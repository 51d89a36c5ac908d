/*
 * Checks what a caller of the hook receives and, apart from that, what the store holds: when the
 * server grants a token, when it refuses one, and when the customer signs out while the answer is
 * on its way.
 */
import { act, renderHook } from '@testing-library/react-native';
import { credentials } from '@/state/account/credentials';
import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';
import { useTokenRefresh } from './useTokenRefresh';

const { selectAccessToken } = credentials.selectors;

const TOKENS = 'POST /api/auth/token';

const start = async () => {
  const app = await startApp({ signedInAs: aCustomer() });
  const { result } = renderHook(useTokenRefresh, { wrapper: app.wrapper });
  return { ...app, refresh: () => result.current() };
};

test('gives a new token while the stored one goes on, or the old one when there is none', async () => {
  const { store, service, refresh } = await start();
  const old = selectAccessToken(store.getState());
  const fresh = await refresh();
  expect(fresh).toEqual(expect.any(String));
  expect(fresh).not.toBe(old);
  // `setCredentials` was dispatched with the fresh token, but the store keeps its own while that
  // is still valid.
  expect(selectAccessToken(store.getState())).toBe(old);

  service.answer(TOKENS, { status: 401, body: {} });
  expect(await refresh()).toBe(old);
});

test('gives nothing to a guest, nor to somebody who has signed out meanwhile', async () => {
  const { store, service, refresh } = await start();
  // Leaves time to sign out before the answer arrives.
  service.delay(500);
  const late = refresh();
  await eventually(() => expect(service.requestsTo(TOKENS)).toHaveLength(1));
  act(() => {
    store.dispatch(credentials.creators.clear());
  });
  expect(await late).toBeUndefined();
  expect(selectAccessToken(store.getState())).toBeNull();
  expect(await refresh()).toBeUndefined();
  // Still the one request: a guest's refresh returns before asking the server.
  expect(service.requestsTo(TOKENS)).toHaveLength(1);
});
