import type { OrderRecord } from '@/api/records/order';
import type { OrderAnswer, OrderBody, OrderPrecalculation } from '@/api/records/payment';
import { newId } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route, signedIn } from '../../http/route';
import { checkAmbassadorCart, checkStock } from '../../world/cartRules';

const priceCart = ({ world, ...call }: Call) => {
  const { lines } = world.cart(signedIn(call));
  const items = world.shop.products.flatMap(item => {
    const line = lines.get(item._id);
    return line && !line.isWish ? [{ item, quantity: line.quantity }] : [];
  });
  const total = items.reduce(
    (sum, { item, quantity }) => sum + (item.specialPrice ?? item.rrp ?? 0) * quantity,
    0,
  );
  return { items, total };
};

const placeOrder = (call: Call): OrderAnswer => {
  const account = signedIn(call);
  const { items, total } = priceCart(call);
  if (items.length === 0) {
    throw new Refusal(409, 'ORD001', 'Your cart is empty.');
  }
  checkStock(items);
  const now = new Date().toISOString();
  const order: OrderRecord = {
    _id: newId('order'),
    orderID: String(10_000 + call.world.orders(account).length),
    state: 'new',
    paymentMethodCode: readBody<OrderBody>(call).paymentMethodCode,
    itemsPrice: total,
    grandTotal: total,
    totalDue: total,
    updatedAt: now,
    timeline: { orderReceived: now },
    items: items.map(({ item, quantity }) => ({
      id: item._id,
      itemId: item._id,
      productItemId: item._id,
      quantity,
      price: item.rrp,
      specialPrice: item.specialPrice,
      size: item.size,
      image: item.image,
      blurHash: item.blurHash,
      description: item.description,
      sizelessSku: item.sizelessSku,
      color: item.color,
      brandName: item.brandName,
    })),
  };
  call.world.orders(account).unshift(order);
  call.world.cart(account).clear();
  return { order };
};

export const checkoutRoutes: readonly Route[] = [
  route('POST /api/shop/cart/ambassador/check/v1', call => {
    checkAmbassadorCart(call.world, signedIn(call));
    return {};
  }),
  route('POST /api/shop/order/precalculation/v1', (call): OrderPrecalculation => {
    const { total } = priceCart(call);
    return { total, taxValue: 0, taxPercent: 0, grandTotal: total, totalDue: total };
  }),
  route('POST /api/shop/order/v2', placeOrder),
  route('POST /shop/sales/orders/v1', placeOrder),
];
