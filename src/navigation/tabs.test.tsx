/*
 * Drives nested stack, bottom and top navigators through the navigation root, with small screens
 * in place of the app's own. Each test moves by navigate or by pressing a label, then reads the
 * current route, the feed record or the drawWish calls. Timers are fake, so the freeze delay
 * passes only when a test calls freeze.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { useIsFocused } from '@/hooks/core/navigation';
import { navigate } from '@/routes/service';
import { gates } from '@/state/shell/gates';
import { createMaterialTopTabNavigator } from '@/ui/Tabs/createMaterialTopTabNavigator';
import { FREEZE_DELAY } from '@/ui/Tabs/freezeDelay';
import { currentRoute } from '~/test/navigation';
import { startApp } from '~/test/startApp';
import { NavigationRoot } from './NavigationRoot';
import { createStack } from './stack/createStack';
import { createTabs } from './stack/createTabs';

// Jest lifts this call above the constants, so mockRoot is reached through a function that runs
// only at render; its mock prefix is what lets the factory name it.
jest.mock('./RootNavigator', () => ({ RootNavigator: () => mockRoot() }));

/**
 * Lets a test look into the Feed from outside React: drawn is the count at its last render, and
 * isPlaying follows focus through an effect.
 */
const feed = { isPlaying: false, drawn: 0, count: () => {} };
function Feed() {
  const isFocused = useIsFocused();
  const [count, setCount] = useState(0);
  feed.drawn = count;
  feed.count = () => setCount(before => before + 1);
  useEffect(() => {
    feed.isPlaying = isFocused;
  }, [isFocused]);
  return null;
}

const [Stack, Tabs, Top] = [createStack(), createTabs(), createMaterialTopTabNavigator()];
const Nothing = () => null;
/**
 * A mock function, so that a test can tell whether the screen has been rendered at all.
 */
const drawWish = jest.fn(() => <Text>wishes</Text>);
const Wish = () => drawWish();
const Closet = () => (
  <Top.Navigator>
    <Top.Screen name="MyClosetToTry" component={Nothing} options={{ title: 'Cart' }} />
    <Top.Screen name="MyClosetWish" component={Wish} options={{ title: 'Wishlist' }} />
  </Top.Navigator>
);
const Credits = () => (
  <Top.Navigator>
    <Top.Screen name="MyCreditsCredits" component={Nothing} />
    <Top.Screen name="MyCreditsEarnings" component={Nothing} options={{ title: 'Earnings' }} />
  </Top.Navigator>
);
const Bottom = () => (
  <Tabs.Navigator>
    <Tabs.Screen name="Feed" component={Feed} />
    <Tabs.Screen name="VirtualCloset" component={Closet} />
  </Tabs.Navigator>
);
const mockRoot = () => (
  <Stack.Navigator>
    <Stack.Screen name="SocialBottomNavigator" component={Bottom} />
    <Stack.Screen name="MyCredits" component={Credits} />
    <Stack.Screen name="SignIn" component={Nothing} />
  </Stack.Navigator>
);

// Fake timers start after the app has, and drawWish is cleared because the tests share it.
beforeEach(async () => {
  const { store, wrapper } = await startApp();
  store.dispatch(gates.creators.setIsSplashVisible(false));
  jest.useFakeTimers();
  drawWish.mockClear();
  render(<NavigationRoot />, { wrapper });
});
afterEach(() => jest.useRealTimers());

const perform = (run: () => void) => act(async () => run());
const freeze = () => perform(() => jest.advanceTimersByTime(FREEZE_DELAY));

test('a hidden tab first stops its video, then is frozen, and catches up when it returns', async () => {
  await perform(() => navigate('VirtualCloset'));
  expect(feed.isPlaying).toBe(false);
  await freeze();
  // The update is queued while the tab is frozen: drawn stays 0 until Feed returns, and then
  // becomes 1.
  await perform(feed.count);
  expect(feed.drawn).toBe(0);
  await perform(() => navigate('Feed'));
  expect(feed).toMatchObject({ drawn: 1, isPlaying: true });
});

test('a top tab is built when its label is first pressed', async () => {
  await perform(() => navigate('VirtualCloset'));
  expect(drawWish).not.toHaveBeenCalled();
  await perform(() => fireEvent.press(screen.getByText('Wishlist')));
  screen.getByText('wishes');
  screen.getByRole('tab', { name: 'Wishlist', selected: true });
});

test('a top tab is reached by name: before its screen exists, while it is frozen, and from above', async () => {
  // The closet hasn't been opened yet, so its inner navigator doesn't exist at this point.
  await perform(() => navigate('MyClosetWish'));
  expect(currentRoute()).toBe('MyClosetWish');
  await perform(() => navigate('Feed'));
  await freeze();
  await perform(() => navigate('MyClosetToTry'));
  expect(currentRoute()).toBe('MyClosetToTry');
  await perform(() => navigate('MyCredits'));
  // MyCredits lies above the bottom tabs in the stack, so this call has to reach back down to a
  // tab inside the closet.
  await perform(() => navigate('MyClosetWish'));
  expect(currentRoute()).toBe('MyClosetWish');
});

test('a guest sees the first tab, and is asked to sign in for a guarded one', async () => {
  await perform(() => navigate('MyCredits'));
  expect(currentRoute()).toBe('MyCreditsCredits');
  // The first tab opened without signing in; pressing the guarded one ends on SignIn instead of
  // MyCreditsEarnings.
  await perform(() => fireEvent.press(screen.getByText('Earnings')));
  expect(currentRoute()).toBe('SignIn');
});
