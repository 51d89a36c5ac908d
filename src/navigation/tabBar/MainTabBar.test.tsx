/*
 * Runs the tab bar inside the navigation root and a started app, with the screens, platform flags
 * and analytics replaced, and follows a guest's presses from the button to the route and the
 * tracked event. openBar sets the app up for each test. Routes and state then change within act,
 * and the checks read the bar's style, the current route or the recorded calls.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { TAB_BAR_HEIGHT } from '@/config/layout';
import { track } from '@/platform/analytics/track';
import { PushBridge } from '@/platform/push';
import { goBack, navigate, navigator } from '@/routes/service';
import { badge } from '@/state/messages/badge';
import { notificationCenter } from '@/state/messages/notificationCenter';
import { gates } from '@/state/shell/gates';
import { startApp } from '~/test/startApp';
import { NavigationRoot } from '../NavigationRoot';
import { MainTabBar } from './MainTabBar';

jest.mock('@/config/build', () => ({
  ...jest.requireActual('@/config/build'),
  IS_IOS: true,
  IS_ANDROID: false,
}));
// Moved by the script, the bar can be seen to move.
jest.mock('@/platform/animated', () => ({
  ...jest.requireActual('@/platform/animated'),
  ...jest.requireActual('@/platform/animated/driver').withDriver(false),
}));
jest.mock('@/screens/feed/Feed', () => () => null);
jest.mock('@/navigation/lazyScreens', () => ({
  lazyScreen: () => () => null,
  lazyScreens: (loaders: object) =>
    Object.fromEntries(Object.keys(loaders).map(name => [name, () => null])),
}));
jest.mock('@/platform/analytics/track');

const GUEST = {
  authenticated: 'no',
  cc: 'no',
  emailVerified: 'no',
  phoneVerified: 'no',
  quiz: 'no',
  shipping: 'no',
};

/**
 * The splash is marked as gone before the first render, and the store is handed back for tests
 * that dispatch to it.
 */
const openBar = async () => {
  const { store, wrapper } = await startApp();
  store.dispatch(gates.creators.setIsSplashVisible(false));
  render(
    <NavigationRoot>
      <MainTabBar />
    </NavigationRoot>,
    { wrapper },
  );
  return store;
};

test('on iOS too the bar makes way for a sheet, and takes none of its taps', async () => {
  await openBar();
  const bar = screen.getByTestId('tabBar');
  // The spring runs in real time, so the position is polled for up to 10 seconds.
  const expectAt = (translateY: number) =>
    waitFor(() => expect(bar).toHaveStyle({ transform: [{ translateY }] }), { timeout: 10_000 });
  await act(async () => navigate('SignIn'));
  // Touches are cut off as soon as the route changes, before the slide has to be over.
  expect(bar).toHaveProp('pointerEvents', 'none');
  await expectAt(TAB_BAR_HEIGHT);
  await act(async () => goBack());
  await expectAt(0);
});

test('a guest’s press on each tab: where it leads, and what analytics hear of it', async () => {
  await openBar();
  const press = async (name: string) => {
    // Drops the calls of earlier presses, so the result holds only what this press sent.
    jest.mocked(track).mockClear();
    await act(async () => {
      fireEvent.press(screen.getByRole('tab', { name }));
    });
    const route = navigator.getCurrentRoute();
    return [route?.name, route?.params, ...jest.mocked(track).mock.calls];
  };

  expect(await press('Share')).toEqual([
    'SignIn',
    { context: 'post pic' },
    ['add_photo_tapped', { boxOrdered: 'no', orderWithCustomer: 'no', ...GUEST }],
  ]);
  await act(async () => goBack());
  // Settings are tracked with their context alone, while the other two events also carry the GUEST
  // fields.
  expect(await press('Profile')).toEqual([
    'SignIn',
    { context: 'menu' },
    ['settings_tapped', { context: 'bottom_tab' }],
  ]);
  await act(async () => goBack());
  expect(await press('Cart')).toEqual([
    'VirtualCloset',
    undefined,
    ['virtual_closet_tapped', { context: 'bottom_tab', ...GUEST }],
  ]);
});

test("the Profile tab counts messages and notifications, the app's icon only notifications", async () => {
  // The spy must stand before the bar opens, as the first call comes from the button's mount.
  const setBadge = jest.spyOn(PushBridge.Badge, 'setBadge');
  const store = await openBar();
  await act(async () => {
    const data = { data: [], meta: { unreadCount: 5 } };
    store.dispatch({ type: notificationCenter.types.SET_DATA, payload: { data } });
    store.dispatch(badge.creators.setData({ badgeNumber: 3 }));
  });
  expect(screen.getByLabelText('Profile, 8')).toBeOnTheScreen();
  // Opening the bar sends 0 and the 5 notifications send 5; the 3 messages cause no call of their
  // own.
  expect(setBadge.mock.calls).toEqual([[0], [5]]);
});
