import type { OrdersAnswer } from '@/api/records/orders';
import { Refusal } from '../../http/refusal';
import { type Call, DONE, type Route, readBody, route, signedIn } from '../../http/route';
import { showOrder } from '../../world/orders/showOrder';
import { pageAfterLast } from '../paging';

/** The caller's order that the path names. */
export const findOrder = (call: Call<{ id: string }>) =>
  call.world.orders.find(signedIn(call), call.values.id);

export const orderRoutes: readonly Route[] = [
  route('GET /api/v2/order/my', (call): OrdersAnswer => {
    const { data, isLast } = pageAfterLast(call, call.world.orders.of(signedIn(call)));
    return { data: data.map(order => showOrder(call.world, order)), isLast };
  }),
  route('GET /shop/sales/user-orders/v1', (call): OrdersAnswer => {
    const active = call.world.orders.activeOf(signedIn(call));
    return {
      data: active.map(order => showOrder(call.world, order)),
      meta: { totalDocs: active.length },
    };
  }),
  route('GET /shop/sales/user-orders/:id/v1', call => showOrder(call.world, findOrder(call))),
  route('DELETE /api/order/:id/cancel', call => {
    call.world.orders.cancel(findOrder(call));
    return DONE;
  }),

  route('PUT /api/order/:id/edit-source', call => {
    const order = findOrder(call);
    const { source } = readBody<{ source: string }>(call);
    if (!source) {
      throw new Refusal(400, 'ORD013', 'Please choose a card.');
    }
    call.world.orders.setCard(order, call.world.wallets.find(order.account, source)._id);
    return DONE;
  }),
  route('PUT /api/order/:id/:charge', call => {
    const order = findOrder(call);
    if (!['charge-auth', 'collect'].includes(call.values.charge)) {
      throw new Refusal(400, 'ORD014', 'There is no such charge.');
    }
    call.world.orders.collect(order);
    return DONE;
  }),
];
