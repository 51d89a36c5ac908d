import type {
  CustomBoxRecord,
  DropOffLocationRecord,
  OrderRecord,
  OrdersAnswer,
} from '@/api/records/order';
import type {
  OrderAnswer,
  OrderBody,
  OrderPrecalculation,
  PaymentCard,
  PaymentMethodsAnswer,
} from '@/api/records/payment';
import { newId } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route, signedIn } from '../../http/route';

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

const findOrder = (call: Call<{ id: string }>) => {
  const order = call.world.orders(signedIn(call)).find(({ _id }) => _id === call.values.id);
  if (!order) {
    throw new Refusal(404, 'ORD404', 'There is no such order.');
  }
  return order;
};

const listOrders = (call: Call): OrdersAnswer => {
  const orders = call.world.orders(signedIn(call));
  return { data: orders, isLast: true, meta: { totalDocs: orders.length } };
};

const noBox = (): { data: CustomBoxRecord } => {
  throw new Refusal(404, 'CB404', 'This box is gone.');
};

/** Steps of an order that the small world takes note of and does nothing about. */
const acknowledge = (call: Call<{ id: string }>) => {
  findOrder(call);
  return { success: true };
};

export const orderRoutes: readonly Route[] = [
  route('POST /api/shop/order/precalculation/v1', (call): OrderPrecalculation => {
    const { total } = priceCart(call);
    return { total, taxValue: 0, taxPercent: 0, grandTotal: total, totalDue: total };
  }),
  route('POST /api/shop/order/v2', placeOrder),
  route('POST /shop/sales/orders/v1', placeOrder),
  route('GET /api/v2/order/my', listOrders),
  route('GET /shop/sales/user-orders/v1', listOrders),
  route('GET /shop/sales/user-orders/:id/v1', findOrder),
  route('DELETE /api/order/:id/cancel', call => {
    findOrder(call).state = 'cancelled';
    return {};
  }),
  route('PUT /api/order/:id/:step', acknowledge),
  route('POST /api/order/:id/pickup-missed', acknowledge),
  route('POST /api/sales/order-feedback/v2', (call): { data: OrderRecord } => {
    const { orderId = '' } = readBody<{ orderId: string }>(call);
    return { data: findOrder({ ...call, values: { id: orderId } }) };
  }),
  route('GET /api/order/drop-off', (): { data: DropOffLocationRecord[] } => ({ data: [] })),

  route('GET /api/v1/custom-box/active/:id', noBox),
  route('GET /api/v1/custom-box/active/share-name/:name', noBox),

  route('GET /api/v2/payment-source', (): { data: PaymentCard[] } => ({ data: [] })),
  route('POST /api/v2/payment-source', () => ({})),
  route('PUT /api/v2/payment-source', () => ({})),
  route('PUT /api/v2/payment-source/:id', () => ({})),
  route('DELETE /api/v2/payment-source/:id', () => ({})),
  route(
    'GET /api/sales/payment/methods/v1',
    (): PaymentMethodsAnswer => ({
      data: [{ code: 'cc' }],
    }),
  ),
  route(
    'GET /api/sales/cart/payment-methods/v1',
    (): PaymentMethodsAnswer => ({
      data: [{ code: 'cc' }],
    }),
  ),
  route('POST /shop/klarna/authorize/v1', () => ({ success: true })),
];
