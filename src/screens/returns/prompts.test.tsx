import '~/test/checkoutMocks';
import { act, screen } from '@testing-library/react-native';
import { navigator } from '@/routes/service';
import { activeOrders } from '@/state/orders/activeOrders';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { events } from '~/test/events';
import { hold } from '~/test/hold';
import { go, reaches } from '~/test/navigation';
import { openBox } from '~/test/openBox';
import { openCheckout } from '~/test/openCheckout';
import { pressWhenReady } from '~/test/press';
import { eventually } from '~/test/startApp';

test.each([
  ['has finished the wizard', {}, 'Place Your Order', /Closet/],
  ['is in the wizard', { residences: [] }, 'Continue Sign Up', /Wizard/],
  ['has not verified the e-mail', { emailVerified: false }, 'Place Your Order', /NewVerifyEmail/],
])('without a box, the camera leads on whoever %s', async (_, customer, label, route) => {
  await openCheckout({ customer });
  go('PhotoStack');
  await screen.findByText('Try first, pay later.');
  expect(screen.queryByText(/60 seconds/)).toBeNull();
  await pressWhenReady(label);
  await eventually(() => expect(navigator.getCurrentRoute()?.name).toMatch(route));
  expect(events('order_your_mivo_tapped')).toMatchObject([
    { context: 'ordersPage', authenticated: 'yes' },
  ]);
});

test('whoever taps Share before the orders have come is not told to order, and gets the camera', async () => {
  const app = await openBox({ isLoaded: false });
  const { store } = app;
  act(() => void store.dispatch(activeOrders.creators.reset()));
  const release = hold(app, 'GET /shop/sales/user-orders/v1');
  go('PhotoStack');
  await eventually(() =>
    expect(searchKeptItems.selectors.selectIsFetched(store.getState())).toBe(true),
  );
  expect(navigator.getCurrentRoute()?.name).toBe('AddPhotoGate');
  expect(screen.queryByText('Try first, pay later.')).toBeNull();
  release();
  await reaches('PhotoStack');
});

test('the invitation to take selfies is gone when the camera opens', async () => {
  await openBox();
  go('OrdersShare');
  await pressWhenReady('Skip');
  await reaches('Feed');
  go('OrdersShare');
  await pressWhenReady('Take selfies');
  await eventually(() =>
    expect(JSON.stringify(navigator.getRootState()?.routes[0]?.state)).toMatch(
      /"history":.*PhotoStack/,
    ),
  );
  expect(navigator.getRootState()?.routes).toHaveLength(1);
});
