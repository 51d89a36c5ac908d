import type { OrdersAnswer } from '@/api/records/order';
import { type Call, type Route, route, signedIn } from '../../http/route';
import { findOrder } from './findOrder';

const listOrders = (call: Call): OrdersAnswer => {
  const orders = call.world.orders(signedIn(call));
  return { data: orders, isLast: true, meta: { totalDocs: orders.length } };
};

export const orderRoutes: readonly Route[] = [
  route('GET /api/v2/order/my', listOrders),
  route('GET /shop/sales/user-orders/v1', listOrders),
  route('GET /shop/sales/user-orders/:id/v1', findOrder),
  route('DELETE /api/order/:id/cancel', call => {
    findOrder(call).state = 'cancelled';
    return {};
  }),
];
