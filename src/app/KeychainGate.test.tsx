import { act, render, screen } from '@testing-library/react-native';
import * as SecureStore from 'expo-secure-store';
import { AppState, Text } from 'react-native';
import { Provider } from 'react-redux';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { allSlices } from '@/state/allSlices';
import { votesQueue } from '@/state/feed/votesQueue';
import { entityLoadedBatch } from '@/state/shell/entityLoadedBatch';
import { startSlices } from '@/state/startSlices';
import { createAppStore } from '@/state/store';
import { memoryStorage } from '~/test/memoryStorage';
import { eventually } from '~/test/startApp';
import { KeychainGate } from './KeychainGate';

// Jest takes the build for phones, which it cannot read.
jest.mock('react-redux', () =>
  jest.requireActual('../../node_modules/react-redux/dist/cjs/index.js'),
);
jest.mock('expo-secure-store');
jest.mock('@/platform/device', () => ({
  ...jest.requireActual('@/platform/device'),
  BUNDLE_ID: 'test.ostivan',
}));

const secureStore = jest.mocked(SecureStore);
const tokens = { access_token: 'a1', refresh_token: 'r1', token_type: 'Bearer', expiresTs: 9e15 };
const ada = { email: 'ada@shop.test', credentials: tokens };

beforeEach(() => {
  AppState.currentState = 'active';
});

/** Starts the app over the persisted state. `entry` follows what becomes of the keychain's. */
const open = async (stored: unknown, storage = memoryStorage()) => {
  const keychain = { entry: stored as string | null, writes: 0 };
  const write = async (entry: string | null) => {
    keychain.writes += 1;
    // The first write is the slowest.
    await new Promise(resolve => setTimeout(resolve, 30 / keychain.writes));
    keychain.entry = entry;
  };
  secureStore.getItemAsync.mockImplementation(async () => {
    if (stored instanceof Error) {
      throw stored;
    }
    return keychain.entry;
  });
  secureStore.setItemAsync.mockImplementation((_, entry) => write(entry));
  secureStore.deleteItemAsync.mockImplementation(() => write(null));

  const store = createAppStore({ slices: startSlices, storage, watchLateSlices: () => {} });
  await store.restored;
  render(
    <Provider store={store}>
      <KeychainGate>
        <Text>The app</Text>
      </KeychainGate>
    </Provider>,
  );
  expect(screen.queryByText('The app')).toBeNull();
  await screen.findByText('The app');
  await act(() => store.join(allSlices));
  return {
    store,
    keychain,
    storage,
    getEmail: () => auth.selectors.selectEmail(store.getState()),
    getToken: () => credentials.selectors.selectAccessToken(store.getState()),
  };
};

test('the phone’s secure storage signs the customer in, and is forgotten at sign-out', async () => {
  const { store, keychain, storage, getEmail, getToken } = await open(JSON.stringify(ada));
  expect([getEmail(), getToken()]).toEqual([ada.email, 'a1']);
  expect(keychain.writes).toBe(0);
  // Plain storage gets no token.
  expect(JSON.stringify(storage.texts)).not.toMatch(/a1|r1/);

  act(() => {
    store.dispatch(credentials.creators.clear());
  });
  await eventually(() => expect(keychain.entry).toBeNull());
});

test('changes are written one after another, and the last one stays', async () => {
  const { store, keychain } = await open(JSON.stringify(ada));
  act(() => {
    store.dispatch(credentials.creators.revalidateExpiresTs());
  });
  act(() => {
    store.dispatch(credentials.creators.clear());
  });
  await eventually(() => expect(keychain.writes).toBe(2));
  await eventually(() => expect(keychain.entry).toBeNull());
});

test.each([
  ['that can’t be read now', new Error('locked')],
  ['that is no JSON', '{"email":'],
])('an entry %s is kept, and the app starts as a guest', async (_, stored) => {
  const { keychain, getEmail } = await open(stored);
  expect(getEmail()).toBeNull();
  await act(() => new Promise(resolve => setTimeout(resolve, 50)));
  expect(keychain).toEqual({ entry: stored, writes: 0 });
});

/** What the phone kept of Ada: in slices that the app starts with, and in one that joins later. */
const storageOfAda = () => {
  const states = {
    [auth.mountPoint]: { data: { user: { email: ada.email, fullName: 'Name of Ada' } } },
    [votesQueue.mountPoint]: { data: { 'vote of Ada': { vote: 'recommended' } } },
    [entityLoadedBatch.mountPoint]: { product: [{ productId: 'dress of Ada' }] },
  };
  return memoryStorage(
    Object.fromEntries(
      Object.entries(states).map(([key, state]) => [key, JSON.stringify({ version: 0, state })]),
    ),
  );
};
const findTracesOfAda = (value: unknown) => JSON.stringify(value).match(/\w+ of Ada/g) ?? [];

test('a customer who is still signed in finds everything again', async () => {
  const { store } = await open(JSON.stringify(ada), storageOfAda());
  expect(findTracesOfAda(store.getState())).toHaveLength(3);
});

test('behind the lock nobody is signed out: the start waits until the app is opened', async () => {
  AppState.currentState = 'background';
  secureStore.getItemAsync.mockRejectedValueOnce(new Error('locked'));
  const opening = open(JSON.stringify(ada), storageOfAda());
  await eventually(() => expect(AppState.addEventListener).toHaveBeenCalled());
  expect(screen.queryByText('The app')).toBeNull();

  AppState.currentState = 'active';
  await act(async () => jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active'));
  const { store } = await opening;
  expect(findTracesOfAda(store.getState())).toHaveLength(3);
});

test('a secure storage that fails in passing signs nobody out', async () => {
  secureStore.getItemAsync.mockRejectedValueOnce(new Error('busy'));
  const { store } = await open(JSON.stringify(ada), storageOfAda());
  expect(findTracesOfAda(store.getState())).toHaveLength(3);
});

test.each([
  ['unreadable', new Error('locked'), null],
  ['gone', null, null],
  ['somebody else’s', JSON.stringify({ ...ada, email: 'bea@shop.test' }), 'bea@shop.test'],
])('when the entry is %s, nothing of the last customer stays', async (_, stored, email) => {
  const { store, storage, keychain, getEmail } = await open(stored, storageOfAda());
  expect(getEmail()).toBe(email);
  expect(findTracesOfAda(store.getState())).toEqual([]);
  await eventually(() => expect(findTracesOfAda(storage.texts)).toEqual([]));
  expect(keychain.writes).toBe(0);
});

test('tokens that an earlier version left in plain storage are removed', async () => {
  const storage = memoryStorage({
    '@state/credentials': JSON.stringify({ version: 0, state: tokens }),
  });
  await open(null, storage);
  expect(storage.texts['@state/credentials']).not.toMatch(/a1|r1/);
});
