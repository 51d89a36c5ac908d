import { randomUUID } from 'node:crypto';
import type { OrderBody, PaymentIntent } from '@/api/records/orders';
import type { PaymentMethodCode } from '@/api/records/payments';
import { Refusal } from '../../http/refusal';
import type { Account } from '../accounts';
import type { CartItem } from '../cart';
import { checkAmbassadorCart, checkStock, listCartItems } from '../cartRules';
import { linesOfBox } from '../orders/boxes';
import { priceLines, toCents } from '../orders/figures';
import type { Order } from '../orders/order';
import type { World } from '../world';

export const ACCOUNT_METHODS: readonly PaymentMethodCode[] = ['cc', 'apple-pay', 'klarna'];

/** Dollars. */
const KLARNA_MINIMUM = 35;

/** What is sold by volume doesn't go back, so a cart of nothing else is paid at once, also by card. */
export const listMethods = (account: Account, lines: readonly CartItem[]) => {
  const { totalDue } = priceLines(lines, account.user);
  const isAllowed: Partial<Record<PaymentMethodCode, boolean>> = {
    cc: true,
    'cc-instant': totalDue > 0 && lines.every(({ item }) => item.volumeValue),
    'apple-pay': totalDue > 0,
    klarna: totalDue >= KLARNA_MINIMUM,
  };
  return [...ACCOUNT_METHODS, 'cc-instant' as const].filter(code => isAllowed[code]);
};

const findCardToCharge = ({ wallets, ledger, clock }: World, account: Account) => {
  const card = wallets.defaultOf(account);
  // Months count from 0 here: this is the first day after the card's last month.
  if (!card || new Date(card.expYear, card.expMonth).getTime() <= clock.now()) {
    throw new Refusal(402, 'ORD055', 'We could not verify your card.');
  }
  if (ledger.declinedCards.has(card._id)) {
    throw new Refusal(402, 'ORD025', 'Your card was declined.');
  }
  return card._id;
};

/** Klarna wants a first and a last name, where an address may hold one full name. */
const checkNames = ({ user }: Account) => {
  for (const [kind, code] of [
    ['billing', 'SPAC001'],
    ['shipping', 'SPAC002'],
  ] as const) {
    const residence = user.residences?.find(address => address[kind]);
    if (residence && !(residence.name && residence.surname)) {
      throw new Refusal(400, code, `The ${kind} address needs a first and a last name.`);
    }
  }
};

/** Places a draft, once, and takes its items out of the cart. */
export const completeOrder = (world: World, order: Order) => {
  const wasUnpaid = order.state === 'unpaid';
  world.orders.confirm(order);
  if (wasUnpaid && !order.customBoxId) {
    for (const { item } of order.lines) {
      world.cart(order.account).remove(item._id);
    }
  }
};

const openIntent = ({ intents }: World, order: Order): PaymentIntent => {
  const clientSecret = `pi_${order.id}_secret_${randomUUID()}`;
  intents.set(clientSecret, order);
  return {
    amount: toCents(order.figures.totalDue),
    currency: 'usd',
    clientSecret,
    status: 'requires_confirmation',
    method: order.paymentMethodCode,
    orderId: order.id,
  };
};

/** A "cc" order is placed at once. Any other waits for the payment of its intent. */
export const startOrder = (world: World, account: Account, body: OrderBody) => {
  const { paymentMethodCode = 'cc', customBox: customBoxId, ambassadorAction } = body;
  const lines = customBoxId
    ? linesOfBox(world, account, customBoxId)
    : listCartItems(world, account);
  if (lines.length === 0) {
    throw new Refusal(409, 'ORD001', 'Your cart is empty.');
  }
  checkStock(lines);
  if (!customBoxId && ambassadorAction !== 'create-personal-order') {
    checkAmbassadorCart(world, account);
  }
  if (!account.user.residences?.length) {
    throw new Refusal(400, 'ORD030', 'Please add a shipping address.');
  }
  if (!listMethods(account, lines).includes(paymentMethodCode)) {
    throw new Refusal(400, 'ORD031', 'This order cannot be paid that way.');
  }
  if (paymentMethodCode === 'klarna') {
    checkNames(account);
  }
  const isByCard = paymentMethodCode === 'cc' || paymentMethodCode === 'cc-instant';
  const source = isByCard ? findCardToCharge(world, account) : undefined;

  // An intent that was left open must not pay for the same cart a second time.
  for (const earlier of world.intents.values()) {
    if (earlier.account === account && earlier.state === 'unpaid') {
      world.orders.cancel(earlier);
    }
  }
  const order = world.orders.draft(account, { lines, paymentMethodCode, source, customBoxId });
  if (paymentMethodCode !== 'cc') {
    return { order, paymentIntent: openIntent(world, order) };
  }
  completeOrder(world, order);
  return { order };
};
