import type { NavigationAction } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import type { AuthUserRecord } from '@/api/records/account';
import { CUSTOM_ACTIONS, type RouteName } from '@/routes/names';
import { dispatch, goBack, navigate, navigator, type RouteRequest } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { allSlices } from '@/state/allSlices';
import { reviewUpload } from '@/state/camera/reviewUpload';
import { gates } from '@/state/shell/gates';
import { modal } from '@/state/shell/modal';
import { createAppStore } from '@/state/store';
import { aCustomer } from '~/service/builders/aCustomer';
import { memoryStorage } from '~/test/memoryStorage';
import { NavigationRoot } from './NavigationRoot';

// These tests check where a navigation leads, not what the screen renders.
jest.mock('@/screens/feed/Feed', () => () => mockDraw('Feed'));
jest.mock('./lazyScreens', () => ({
  lazyScreen: () => () => null,
  lazyScreens: (loaders: object) =>
    Object.fromEntries(Object.keys(loaders).map(name => [name, () => mockDraw(name)])),
}));
const mockDraw = (name: string) => <View testID="screen" nativeID={name} />;

const open = async (customer?: Partial<AuthUserRecord>) => {
  const store = createAppStore({ slices: allSlices, storage: memoryStorage() });
  await store.restored;
  store.dispatch(gates.creators.setIsSplashVisible(false));
  if (customer) {
    store.dispatch({ type: auth.types.SET_DATA, payload: { data: { user: aCustomer(customer) } } });
  }
  render(
    <Provider store={store}>
      <NavigationRoot />
    </Provider>,
  );
  return store;
};

const perform = (run: () => void) => act(async () => run());
const go = (name: RouteName, params?: object) =>
  perform(() => navigate({ routeName: name, params } as RouteRequest));
const whereAmI = () => {
  const route = navigator.getCurrentRoute();
  return route?.params ? [route.name, route.params] : [route?.name];
};

const withBox = { '@ORDER_UPDATE_DATA': { o1: { id: 'o1', state: 'withCustomer' } } };

test.each([
  // A guest's way to what needs an account ends at the sign-in, which learns where it began.
  ['PhotoStack', ['SignIn', { context: 'post pic' }]],
  ['More', ['SignIn', { context: 'menu' }]],
  ['Order', ['SignIn', { context: 'get clothes box' }]],
  ['Chat', ['SignIn', { context: 'discover_menu_chat' }]],
  ['RateApp', ['SignIn', {}]],
  ['SearchBox', ['SignIn', {}]],
  ['VirtualCloset', ['VirtualCloset']],
  ['Product', ['Product']],
  ['Brand', ['Brand']],
  ['Collection', ['Collection']],
] as const)('a guest who opens %s', async (name, end) => {
  await open();
  await go(name);
  expect(whereAmI()).toEqual(end);
});

test('a guest finds no way around the sign-in', async () => {
  await open();
  const attempts: NavigationAction[] = [
    { type: 'PUSH', payload: { name: 'Order' } },
    { type: 'JUMP_TO', payload: { name: 'More' } },
    { type: 'NAVIGATE', payload: { name: 'mainNavigator', params: { screen: 'Order' } } },
    {
      type: 'NAVIGATE',
      payload: {
        name: 'SocialBottomNavigator',
        action: { type: 'NAVIGATE', payload: { name: 'More' } },
      },
    },
    {
      type: 'NAVIGATE',
      payload: { name: 'MyCredits', params: { screen: 'MyCreditsEarnings' } },
    },
    { type: 'RESET', payload: { routes: [{ name: 'Order' }] } },
  ];
  for (const attempt of attempts) {
    // From a screen that lies over the tabs, too.
    await go('Brand');
    await perform(() => dispatch(attempt));
    expect(whereAmI()[0]).toBe('SignIn');
    await perform(goBack);
    expect(whereAmI()[0]).toBe('Brand');
  }
});

test('while the splash shows, a guest goes nowhere but to a web page', async () => {
  const store = await open();
  act(() => void store.dispatch(gates.creators.setIsSplashVisible(true)));
  await go('NewDiscover');
  expect(whereAmI()).toEqual(['Feed']);
  await go('WebView', { source: { uri: 'https://mivo.test' } });
  expect(whereAmI()[0]).toBe('WebView');
});

test('a customer is led to what comes first', async () => {
  const store = await open({ emailVerified: false });
  await go('SignIn');
  expect(whereAmI()).toEqual(['Feed']);
  await go('ClothingSizes');
  expect(whereAmI()[0]).toBe('NewVerifyEmail');
  await perform(goBack);

  await go('PhotoStack');
  expect(whereAmI()).toEqual(['AddPhotoGate']);
  await perform(goBack);
  for (const [type, payload] of Object.entries(withBox)) {
    store.dispatch({ type, payload });
  }
  await go('PhotoStack');
  expect(whereAmI()).toEqual(['PhotoStack']);
  expect(modal.selectors.selectIsVisible(store.getState())).toBe(false);
});

test('a review in progress leads to the camera before the orders have come', async () => {
  const store = await open({ emailVerified: true });
  const clip = { itemId: 'a', uri: 'file:///a.mp4', size: 1, duration: 5, audioChannel: true };
  store.dispatch(reviewUpload.creators.addToUpload(clip));
  await go('PhotoStack');
  expect(whereAmI()).toEqual(['PhotoStack']);
});

test('a tab comes forward from wherever the customer is', async () => {
  await open();
  await go('NewDiscover');
  await go('Brand', { brandId: 'b1' });
  await go('Product', { productId: 'p1' });
  await go('VirtualCloset');
  expect(whereAmI()).toEqual(['VirtualCloset']);
});

test('back leads through the tabs as they were visited, but to none that is closed by now', async () => {
  const store = await open({});
  for (const tab of ['NewDiscover', 'More', 'VirtualCloset'] as const) {
    await go(tab);
  }
  await perform(goBack);
  expect(whereAmI()).toEqual(['More']);
  await go('Feed');
  await perform(() => store.dispatch(credentials.creators.clear()));
  await perform(goBack);
  expect(whereAmI()).toEqual(['NewDiscover']);
  expect(navigator.canGoBack()).toBe(false);
});

test('back leads out of the camera, and never into it', async () => {
  const store = await open({});
  for (const [type, payload] of Object.entries(withBox)) {
    store.dispatch({ type, payload });
  }
  await go('PhotoStack');
  await perform(goBack);
  expect(whereAmI()).toEqual(['Feed']);

  // As after a review: it is published from the camera, and the customer taps the Feed's tab.
  for (const route of ['PhotoStack', 'More', 'Profile', 'Feed'] as const) {
    await go(route);
  }
  await perform(goBack);
  expect(whereAmI()).toEqual(['More']);
  expect(navigator.canGoBack()).toBe(false);
});

test('screens of one kind pile up under keys of their own, and are found again by them', async () => {
  await open();
  const brand = (brandId: string, key: string) =>
    perform(() => navigate({ routeName: 'Brand', params: { brandId }, key }));
  await brand('b1', 'one');
  await brand('b2', 'two');
  await brand('b1', 'one');
  expect(whereAmI()).toEqual(['Brand', { brandId: 'b1', routeKey: 'one' }]);
  await perform(goBack);
  expect(whereAmI()).toEqual(['Feed']);
});

test('a route can be put beneath the one in front', async () => {
  await open({});
  await go('AddAddress');
  await perform(() =>
    dispatch({ type: CUSTOM_ACTIONS.INSERT_ONE_BELOW, payload: { name: 'Shipping' } }),
  );
  expect(whereAmI()).toEqual(['AddAddress']);
  await perform(goBack);
  expect(whereAmI()).toEqual(['Shipping']);
  await perform(goBack);
  expect(whereAmI()).toEqual(['Feed']);
});

test('a screen reader finds only what lies in front', async () => {
  const store = await open();
  const getReachable = () => screen.queryAllByTestId('screen').map(({ props }) => props.nativeID);
  await go('Product');
  await go('ProductSizeSelect');
  expect(getReachable()).toEqual(['ProductSizeSelect']);
  await perform(goBack);
  expect(getReachable()).toEqual(['Product']);
  await perform(() => store.dispatch(modal.creators.open({ routeName: 'ClearCart' })));
  expect(getReachable()).toEqual([]);
  await perform(() => store.dispatch(modal.creators.close()));
  await perform(goBack);
  expect(getReachable()).toEqual(['Feed']);
});
