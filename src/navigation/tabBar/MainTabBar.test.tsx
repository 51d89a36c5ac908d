import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import { goBack, navigator } from '@/routes/service';
import { gates } from '@/state/shell/gates';
import { startApp } from '../../../test/startApp';
import { NavigationRoot } from '../NavigationRoot';
import { MainTabBar } from './MainTabBar';

jest.mock('@/screens/feed/Feed', () => () => null);
jest.mock('@/navigation/lazyScreens', () => ({ lazyScreen: () => () => null }));
jest.mock('@/platform/analytics/track', () => ({
  ...jest.requireActual('@/platform/analytics/track'),
  track: jest.fn(),
}));

const GUEST = {
  authenticated: 'no',
  cc: 'no',
  emailVerified: 'no',
  phoneVerified: 'no',
  quiz: 'no',
  shipping: 'no',
};

test('a guest’s press on each tab: where it leads, and what analytics hear of it', async () => {
  const { store, wrapper } = await startApp();
  store.dispatch(gates.creators.setIsSplashVisible(false));
  render(
    <NavigationRoot>
      <MainTabBar />
    </NavigationRoot>,
    { wrapper },
  );
  const press = async (name: string) => {
    jest.mocked(track).mockClear();
    await act(async () => {
      fireEvent.press(screen.getByRole('tab', { name, includeHiddenElements: true }));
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
