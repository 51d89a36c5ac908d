import type { OrderAnswer, OrderBody, OrderPrecalculation } from '@/api/records/payment';
import { type Call, type Route, readBody, route, signedIn } from '../../http/route';
import { checkAmbassadorCart, checkStock } from '../../world/cartRules';
import { linesOfBox } from '../../world/orders/boxes';
import { priceLines } from '../../world/orders/figures';
import { showOrder } from '../../world/orders/showOrder';

const linesOfCart = ({ world, ...call }: Call) => {
  const { lines } = world.cart(signedIn(call));
  return world.shop.products.flatMap(item => {
    const line = lines.get(item._id);
    return line && !line.isWish ? [{ item, quantity: line.quantity }] : [];
  });
};

const placeOrder = (call: Call): OrderAnswer => {
  const { world } = call;
  const account = signedIn(call);
  const { paymentMethodCode, customBox: customBoxId } = readBody<OrderBody>(call);
  const lines = customBoxId ? linesOfBox(world, account, customBoxId) : linesOfCart(call);
  checkStock(lines);
  const order = world.orders.place(account, { lines, paymentMethodCode, customBoxId });
  if (!customBoxId) {
    world.cart(account).clear();
  }
  return { order: showOrder(world, order) };
};

export const checkoutRoutes: readonly Route[] = [
  route('POST /api/shop/cart/ambassador/check/v1', call => {
    checkAmbassadorCart(call.world, signedIn(call));
    return {};
  }),
  route('POST /api/shop/order/precalculation/v1', (call): OrderPrecalculation => {
    const figures = priceLines(linesOfCart(call), signedIn(call).user);
    const {
      itemsPrice: total,
      taxValue,
      grandTotal,
      discountAmount,
      fromCashCredit,
      totalDue,
    } = figures;
    return {
      ...{ total, taxValue, grandTotal, discountAmount, fromCashCredit, totalDue },
      taxPercent: figures.taxPercent * 100,
      discountPercent: Math.round(figures.discountPercent * 100),
    };
  }),
  route('POST /api/shop/order/v2', placeOrder),
  route('POST /shop/sales/orders/v1', placeOrder),
];
