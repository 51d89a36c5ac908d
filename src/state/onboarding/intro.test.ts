import { aCustomer } from '~/service/builders/aCustomer';
import { INTRO_WALL, NO_INTRO } from '~/test/intro';
import { memoryStorage } from '~/test/memoryStorage';
import { startApp } from '~/test/startApp';
import { SIGN_OUT } from '../kit';
import { intro } from './intro';

const { selectShowSignup } = intro.selectors;

const holding = (slices: Record<string, object>) =>
  memoryStorage(
    Object.fromEntries(
      Object.entries(slices).map(([key, state]) => [key, JSON.stringify({ version: 0, state })]),
    ),
  );

test.each([
  [INTRO_WALL, true],
  [NO_INTRO, false],
])('a guest whose phone kept %j meets the wall: %p', async (stored, meetsWall) => {
  const { store } = await startApp({ storage: holding(stored) });
  expect(selectShowSignup(store.getState())).toBe(meetsWall);
});

test('a customer starts past the wall, and after signing out meets it at the next start', async () => {
  const { store, restart } = await startApp({
    storage: holding(INTRO_WALL),
    signedInAs: aCustomer(),
  });
  expect(selectShowSignup(store.getState())).toBe(false);
  store.dispatch({ type: SIGN_OUT });
  expect(selectShowSignup(store.getState())).toBe(false);
  expect(selectShowSignup((await restart()).getState())).toBe(true);
});
