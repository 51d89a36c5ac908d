import { createWorld } from '../world';
import { completeOrder, startOrder } from './checkout';
import { giveCard, putInCart } from './seed';

const prepare = () => {
  const world = createWorld();
  const ann = world.accounts.find('ann@mivo.test');
  if (!ann) {
    throw new Error('Ann is missing from the world');
  }
  putInCart(world, ann);
  return { world, ann };
};

const refusal = (code: string) => expect.objectContaining({ code });

test('an intent changes nothing until it is paid, and one cart is paid once', () => {
  const { world, ann } = prepare();
  const abandoned = startOrder(world, ann, { paymentMethodCode: 'klarna' });
  const { order, paymentIntent } = startOrder(world, ann, { paymentMethodCode: 'apple-pay' });
  expect(world.orders.activeOf(ann)).toEqual([]);
  expect(world.cart(ann).list(false)).toHaveLength(1);

  completeOrder(world, order);
  completeOrder(world, order);
  expect(() => completeOrder(world, abandoned.order)).toThrow(refusal('ORD010'));
  expect(world.orders.activeOf(ann)).toEqual([order]);
  expect(world.cart(ann).list(false)).toEqual([]);
  expect(world.ledger.centsPaidFor(order.id)).toBe(paymentIntent?.amount);
});

test('a card that is declined, has expired or is missing is refused', () => {
  const { world, ann } = prepare();
  const order = () => startOrder(world, ann, { paymentMethodCode: 'cc' });
  const { _id } = giveCard(world, ann, { last4: '0341' });
  expect(order).toThrow(refusal('ORD025'));
  world.wallets.edit(ann, _id, { cardToken: 'tok_visa_4242_1_20', postalCode: '78701' });
  expect(order).toThrow(refusal('ORD055'));
  world.wallets.remove(ann, _id);
  world.wallets.remove(ann, 'ann-card');
  expect(order).toThrow(refusal('ORD055'));
  expect(ann.user.isCardAuthorized).toBe(false);
});
