import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { Provider } from 'react-redux';
import { network } from '@/state/shell/network';
import { createAppStore } from '@/state/store';
import { setAppState } from '~/test/appState';
import { memoryStorage } from '~/test/memoryStorage';
import { AppStateProvider } from './appState';
import { useTryAgain } from './useTryAgain';

const navigation = {
  isFocused: () => true,
  addListener: () => () => {},
} as unknown as ComponentProps<typeof NavigationContext>['value'];

const store = createAppStore({ slices: [network], storage: memoryStorage() });

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <AppStateProvider>
      <NavigationContext value={navigation}>{children}</NavigationContext>
    </AppStateProvider>
  </Provider>
);

test('a server in trouble is asked less and less often, and not from the background', async () => {
  jest.useFakeTimers();
  let count = 0;
  renderHook(
    () => {
      const [isMissing, setIsMissing] = useState(true);
      useTryAgain(isMissing, () => {
        count++;
        setIsMissing(false);
        setTimeout(() => setIsMissing(true));
      });
    },
    { wrapper },
  );
  const countTries = async (seconds: number) => {
    count = 0;
    for (let passed = 0; passed < seconds; passed++) {
      await act(() => jest.advanceTimersByTimeAsync(1000));
    }
    return count;
  };
  expect(await countTries(40)).toBe(3);
  expect(await countTries(600)).toBeLessThanOrEqual(11);

  // The customer need not wait out a long pause once there is a connection.
  act(() => void store.dispatch(network.creators.connectionChanged(false)));
  expect(await countTries(50)).toBe(0);
  act(() => void store.dispatch(network.creators.connectionChanged(true)));
  expect(await countTries(8)).toBe(1);

  setAppState('background');
  expect(await countTries(600)).toBe(0);
  setAppState('active');
  expect(await countTries(8)).toBe(1);
  jest.useRealTimers();
});

test('a server in trouble whose every failure counts as a lost connection is asked no more often', async () => {
  jest.useFakeTimers();
  let count = 0;
  const setConnected = (isConnected: boolean) =>
    store.dispatch(network.creators.connectionChanged(isConnected));
  renderHook(
    () => {
      const [isMissing, setIsMissing] = useState(true);
      useTryAgain(isMissing, () => {
        count++;
        setIsMissing(false);
        setTimeout(() => {
          setIsMissing(true);
          setConnected(false);
          // The next health check finds the server again.
          setTimeout(setConnected, 30_000, true);
        });
      });
    },
    { wrapper },
  );
  for (let passed = 0; passed < 1200; passed++) {
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  expect(count).toBeLessThan(80);
  jest.useRealTimers();
});
