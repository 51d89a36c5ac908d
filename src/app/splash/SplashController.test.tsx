/*
 * Runs SplashController on a store with all slices, under fake timers and with a boot splash whose
 * hiding fails each time. The tests cover a plain start, a start after an update's restart, and an
 * update flag that comes and goes while the logo plays.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { allSlices } from '@/state/allSlices';
import { app } from '@/state/shell/app';
import { gates } from '@/state/shell/gates';
import { createAppStore } from '@/state/store';
import { memoryStorage } from '~/test/memoryStorage';
import { SplashController } from './SplashController';

jest.mock('../bootSplash', () => ({
  // The phone may refuse: the app starts all the same.
  hideBootSplash: jest.fn(async () => Promise.reject(new Error('no splash'))),
}));

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const { selectIsAppReadyToNavigate, selectIsBootSplashVisible } = gates.selectors;

/**
 * The flag is dispatched before the render, because SplashController reads it for wasReloaded only
 * once, at its first render.
 */
const open = (isReloading = false) => {
  const store = createAppStore({ slices: allSlices, storage: memoryStorage() });
  store.dispatch(app.creators.setUpdateInstalled(isReloading));
  render(
    <Provider store={store}>
      <SplashController />
    </Provider>,
  );
  return store;
};
/**
 * The async form also lets promises settle, such as the rejected hideBootSplash; that is why even
 * pass(0) has an effect.
 */
const pass = (milliseconds: number) =>
  act(async () => void (await jest.advanceTimersByTimeAsync(milliseconds)));

test('the phone’s picture gives way to the logo, and the logo to the app', async () => {
  const store = open();
  await pass(5000);
  // No layout has been reported yet, so the boot splash stays however long it takes.
  expect(selectIsBootSplashVisible(store.getState())).toBe(true);
  fireEvent(screen.getByTestId('Splash'), 'layout');
  // The logo's 3000 ms start when the boot splash goes: 2900 ms is just short of the end, and 200
  // more pass it.
  await pass(2900);
  expect(selectIsBootSplashVisible(store.getState())).toBe(false);
  expect(selectIsAppReadyToNavigate(store.getState())).toBe(false);
  await pass(200);
  expect(selectIsAppReadyToNavigate(store.getState())).toBe(true);
  expect(screen.queryByTestId('Splash')).toBeNull();
});

test('after an over-the-air restart the app shows at once', async () => {
  const store = open(true);
  await pass(0);
  expect(selectIsAppReadyToNavigate(store.getState())).toBe(true);
});

test('an update that turns out not to restart the app lets the logo end', async () => {
  const store = open();
  fireEvent(screen.getByTestId('Splash'), 'layout');
  await pass(100);
  act(() => void store.dispatch(app.creators.setUpdateInstalled(true)));
  // The raised flag cancels the logo's timer, so even ten seconds bring no end.
  await pass(10_000);
  expect(selectIsAppReadyToNavigate(store.getState())).toBe(false);
  act(() => void store.dispatch(app.creators.setUpdateInstalled(false)));
  // Lowering the flag starts a full 3000 ms again, not the rest of the first run.
  await pass(3100);
  expect(selectIsAppReadyToNavigate(store.getState())).toBe(true);
});
