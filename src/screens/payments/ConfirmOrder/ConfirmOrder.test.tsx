import '~/test/checkoutMocks';
import { act, screen } from '@testing-library/react-native';
import { navigator } from '@/routes/service';
import { updateMe } from '@/state/account/updateMe';
import { updateProduct } from '@/state/closet/requests';
import { network } from '@/state/shell/network';
import { annsAddresses } from '~/service/world/payments/seed';
import { hold } from '~/test/hold';
import { currentRoute, go, reaches } from '~/test/navigation';
import { openCheckout } from '~/test/openCheckout';
import { pressWhenReady } from '~/test/press';
import { eventually } from '~/test/startApp';

const ORDER = 'POST /api/shop/order/v2';
const LIST = 'GET /shop/sales/user-orders/v1';
const BOX = { context: 'custom_box', customBoxId: 'box-summer' };

test('a box is ordered once, and looked for until the list shows it', async () => {
  const { service } = await openCheckout();
  go('ConfirmOrder', BOX);
  service.answer(LIST, { status: 400, body: { code: 'X' }, times: 1 });
  await pressWhenReady('Confirm Order');
  await eventually(() => expect(service.requestsTo(LIST)).toHaveLength(2));
  expect(currentRoute()).toBe('ConfirmOrder');
  await reaches('Feed');
  expect(service.bodiesOf(ORDER)).toEqual([{ customBox: 'box-summer', paymentMethodCode: 'cc' }]);
});

test('a box whose answer was lost is looked for before it is ordered again', async () => {
  const { service } = await openCheckout();
  go('ConfirmOrder', BOX);
  service.answer(ORDER, { connection: 'answerLost', times: 1 });
  service.answer(LIST, { status: 400, body: { code: 'X' }, times: 1 });
  await pressWhenReady('Confirm Order');
  await eventually(() => expect(service.requestsTo(LIST)).toHaveLength(2));
  await pressWhenReady('Confirm Order');
  await reaches('Feed');
  expect(service.requestsTo(ORDER)).toHaveLength(1);
});

test('a change of the cart that waits for the network does not hold up a box', async () => {
  const { service, store } = await openCheckout();
  service.answer('PUT /api/shop/cart/item/v1', { status: 503 });
  const data = { productId: 'tilda-wrap-dress-xs', quantity: 2 };
  act(() => void store.dispatch(updateProduct.creators.fetch({ data }, { retry: true })));
  await eventually(() =>
    expect(network.selectors.selectIsQueueEmpty(store.getState())).toBe(false),
  );
  go('ConfirmOrder', BOX);
  await pressWhenReady('Confirm Order');
  await reaches('Feed');
  expect(service.requestsTo(ORDER)).toHaveLength(1);
});

test('with several addresses and none chosen, a box asks for one', async () => {
  const residences = annsAddresses().map(address => ({ ...address, shipping: false }));
  const { service, notice } = await openCheckout({ customer: { residences } });
  go('ConfirmOrder', BOX);
  await pressWhenReady('Confirm Order');
  await reaches('Shipping');
  expect(notice()).toEqual({ title: 'Please choose a shipping address' });
  expect(service.requestsTo(ORDER)).toEqual([]);
});

test('a box does not overtake the choice of its address', async () => {
  const app = await openCheckout();
  const { service, store, account } = app;
  const release = hold(app, 'PUT /api/user/me/v2');
  const residences = annsAddresses().map(address => ({ ...address, shipping: !address.shipping }));
  store.dispatch(updateMe.creators.fetch({ data: { residences } }));
  go('ConfirmOrder', BOX);
  expect(await screen.findByRole('button', { name: 'Confirm Order' })).toBeBusy();
  release();
  await pressWhenReady('Confirm Order');
  await reaches('Feed');
  expect(service.world.orders.of(account)).toMatchObject([
    { shippingAddress: { area: '88 Harbor View Road' } },
  ]);
});

test('a refused card leads to its form, and from there back to the same box', async () => {
  const { service } = await openCheckout();
  service.world.ledger.declinedCards.add('c1');
  go('ConfirmOrder', BOX);
  await pressWhenReady('Confirm Order');
  await pressWhenReady('Update Your Card Info');
  await reaches('EditCardDetails');
  const { cardId, onSuccess } = Object(navigator.getCurrentRoute()?.params);
  expect(cardId).toBe('c1');
  act(onSuccess);
  expect(navigator.getCurrentRoute()).toMatchObject({ name: 'ConfirmOrder', params: BOX });
});

test('a refused card that pays an earlier order can only be replaced by another', async () => {
  const { service } = await openCheckout();
  go('ConfirmOrder', {});
  await pressWhenReady('Confirm Order');
  await reaches('Feed');
  service.world.ledger.declinedCards.add('c1');
  go('ConfirmOrder', BOX);
  await pressWhenReady('Confirm Order');
  await pressWhenReady('Update Your Card Info');
  await reaches('CardDetails');
});
