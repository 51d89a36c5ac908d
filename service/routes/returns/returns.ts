import type { DropOffLocationRecord, OrderRecord } from '@/api/records/order';
import { type Call, type Route, readBody, route } from '../../http/route';
import { findOrder } from '../orders/findOrder';

/** Order steps that the local service accepts and ignores. */
const acknowledge = (call: Call<{ id: string }>) => {
  findOrder(call);
  return { success: true };
};

export const returnRoutes: readonly Route[] = [
  route('PUT /api/order/:id/:step', acknowledge),
  route('POST /api/order/:id/pickup-missed', acknowledge),
  route('POST /api/sales/order-feedback/v2', (call): { data: OrderRecord } => {
    const { orderId = '' } = readBody<{ orderId: string }>(call);
    return { data: findOrder({ ...call, values: { id: orderId } }) };
  }),
  route('GET /api/order/drop-off', (): { data: DropOffLocationRecord[] } => ({ data: [] })),
];
