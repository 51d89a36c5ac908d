import { addDays } from 'date-fns/addDays';
import type { OrderAnswer, OrderBody, OrderPrecalculation } from '@/api/records/orders';
import type { PaymentMethodCode, PaymentMethodsAnswer } from '@/api/records/payments';
import { Refusal } from '../../http/refusal';
import { type Call, DONE, type Route, readBody, route, signedIn } from '../../http/route';
import { checkAmbassadorCart, listCartItems } from '../../world/cartRules';
import { priceLines } from '../../world/orders/figures';
import { showOrder } from '../../world/orders/showOrder';
import {
  ACCOUNT_METHODS,
  completeOrder,
  listMethods,
  startOrder,
} from '../../world/payments/checkout';

/** What is ordered before this hour leaves on the same day. */
const LAST_PICKUP_HOUR = 14;

const precalculate = (call: Call): OrderPrecalculation => {
  const account = signedIn(call);
  const figures = priceLines(listCartItems(call.world, account), account.user);
  const { itemsPrice, taxValue, grandTotal, discountAmount, fromCashCredit, totalDue } = figures;
  const now = new Date(call.world.clock.now());
  return {
    ...{ total: itemsPrice, taxValue, grandTotal, discountAmount, fromCashCredit, totalDue },
    taxPercent: figures.taxPercent * 100,
    discountPercent: Math.round(figures.discountPercent * 1000) / 10,
    estimatedShipDate: addDays(now, now.getHours() < LAST_PICKUP_HOUR ? 0 : 1).toISOString(),
  };
};

const placeOrder = (call: Call): OrderAnswer => {
  const answer = startOrder(call.world, signedIn(call), readBody<OrderBody>(call));
  return { ...answer, order: showOrder(call.world, answer.order) };
};

const showMethods = (codes: readonly PaymentMethodCode[]): PaymentMethodsAnswer => ({
  data: codes.map(code => ({ code })),
});

export const checkoutRoutes: readonly Route[] = [
  route('GET /api/sales/payment/methods/v1', () => showMethods(ACCOUNT_METHODS)),
  route('GET /api/sales/cart/payment-methods/v1', call => {
    const account = signedIn(call);
    return showMethods(listMethods(account, listCartItems(call.world, account)));
  }),

  route('POST /api/shop/cart/ambassador/check/v1', call => {
    checkAmbassadorCart(call.world, signedIn(call));
    return {};
  }),
  route('POST /api/shop/order/precalculation/v1', precalculate),
  route('POST /api/shop/order/v2', placeOrder),
  route('POST /shop/sales/orders/v1', placeOrder),

  // The stand-in for Klarna answers with "approved_" and the intent's secret.
  route('POST /shop/klarna/authorize/v1', call => {
    const { world } = call;
    const body = readBody<{ orderId: string; authorizationToken: string }>(call);
    const order = world.orders.find(signedIn(call), body.orderId ?? '');
    const secret = /^approved_(.+)/.exec(body.authorizationToken ?? '')?.[1] ?? '';
    if (order.paymentMethodCode !== 'klarna' || world.intents.get(secret) !== order) {
      throw new Refusal(402, 'KL001', 'Klarna did not approve this payment.');
    }
    completeOrder(world, order);
    return DONE;
  }),
  // No part of the shop's API: here the stand-in processor says that an intent is to be paid.
  route('POST /processor/confirm/:secret', ({ world, values }) => {
    const order = world.intents.get(values.secret);
    if (!order || order.paymentMethodCode === 'klarna') {
      throw new Refusal(404, 'PI404', 'There is no such payment.');
    }
    completeOrder(world, order);
    return DONE;
  }),
];
