import { fireEvent, screen } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import { closetBadge } from '@/state/closet/closetBadge';
import { closetCart } from '@/state/closet/closetCart';
import { guestProducts } from '@/state/closet/guestProducts';
import { closetItem } from '@/state/orders/closetItem';
import { order } from '@/state/orders/order';
import { cartOf, readCart, shopper, stockShop } from '~/test/closet';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import CheckoutQuantitySelect from './CheckoutQuantitySelect';
import ClearCart from './ClearCart';
import QuantityError from './QuantityError';
import QuantitySelect from './QuantitySelect';
import RemoveCard from './RemoveCard';

jest.mock('@/platform/analytics/track');

const option = (name: string) => screen.getByRole('radio', { name });

test('a quantity is picked within the stock, and does not count on the badge', async () => {
  const app = await openScreen(<QuantitySelect />, {
    params: { productId: 'a' },
    signedInAs: shopper,
    before: started => {
      stockShop(started, { a: { inCart: 2, stock: 3, maxQuantity: 8 } });
      started.store.dispatch(closetCart.creators.fetch());
    },
  });
  await screen.findByText('8');
  expect(option('2')).toBeChecked();
  expect(option('4')).toBeDisabled();
  fireEvent.press(option('3'));
  expect(readCart(app)).toEqual(['a×3']);
  expect(closetBadge.selectors.selectClosetBadge(app.store.getState())).toBe(0);
  expect(track).toHaveBeenCalledWith(
    'quantity_changed',
    expect.objectContaining({ quantity: 2, newQuantity: 3, diff: 1 }),
  );
  await eventually(() => expect(cartOf(app).lines.get('a')?.quantity).toBe(3));
});

test.each([
  ['KEEPING', '1', 3],
  ['RETURNING', '2', 0],
])('on the list %s, 1 kept of 3 reads %s, and picking 3 keeps %d', async (listType, now, kept) => {
  const app = await openScreen(<CheckoutQuantitySelect />, {
    params: { orderId: 'box', closetId: 'socks', listType },
    signedInAs: shopper,
    before: ({ store }) => {
      store.dispatch(order.creators.updateData({ box: { items: ['socks', 'hat'] } }));
      store.dispatch(closetItem.creators.updateData({ socks: { quantity: 3, keptQuantity: 1 } }));
    },
  });
  expect(option(now)).toBeDisabled();
  fireEvent.press(option('3'));
  await eventually(() =>
    expect(app.service.requestsTo('POST /api/sales/order-feedback/v2')[0]?.body).toEqual({
      orderId: 'box',
      items: [{ id: 'socks', keptQuantity: kept }, { id: 'hat' }],
    }),
  );
});

test.each([
  [{ limitError: true, limitQuantity: 5 }, /to the Cart more than 5 times/],
  [{ limitQuantity: 5 }, /no more inventory/],
])('the refusal %j reads %s', async (params, text) => {
  const onDismiss = jest.fn();
  const app = await openScreen(<QuantityError />, { params: { ...params, onDismiss } });
  screen.getByText(text);
  app.unmount();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test("a guest's cart is cleared on the phone", async () => {
  const app = await openScreen(<ClearCart />, {
    before: ({ store }) =>
      store.dispatch(guestProducts.creators.add({ productId: 'a', quantity: 1 })),
  });
  fireEvent.press(screen.getByText('Yes'));
  expect(guestProducts.selectors.selectItemsLength(app.store.getState())).toBe(0);
});

test('a card is removed only when no order needs it', async () => {
  const needed = await openScreen(<RemoveCard params={{ cardId: 'visa' }} />);
  screen.getByText('OK');
  expect(screen.queryByText('Yes')).toBeNull();
  needed.unmount();

  const params = { cardId: 'visa', editable: true };
  const { service } = await openScreen(<RemoveCard params={params} />, {
    signedInAs: shopper,
  });
  fireEvent.press(screen.getByText('Yes'));
  await eventually(() =>
    expect(service.requests).toContainEqual(
      expect.objectContaining({ method: 'DELETE', path: expect.stringContaining('visa') }),
    ),
  );
});
