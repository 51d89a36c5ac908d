import type {
  DropOffLocationRecord,
  FeedbackBody,
  OrderRecord,
  PickupBody,
  PickupTime,
} from '@/api/records/orders';
import { Refusal } from '../../http/refusal';
import { DONE, type Route, readBody, readQuery, route, signedIn } from '../../http/route';
import { listDropOffPlaces } from '../../world/orders/dropOffPlaces';
import { showOrder } from '../../world/orders/showOrder';
import { findOrder } from '../orders/orders';

const PICKUP_TIMES: readonly PickupTime[] = ['9to6', '9to1', '1to6'];

export const routes: readonly Route[] = [
  route('POST /api/sales/order-feedback/v2', (call): { data: OrderRecord } => {
    const { orderId = '', items = [] } = readBody<FeedbackBody>(call);
    const order = call.world.orders.find(signedIn(call), orderId);
    call.world.returns.giveFeedback(order, items);
    return { data: showOrder(call.world, order) };
  }),
  route('PUT /api/order/:id/keep-all', call => {
    call.world.returns.keepAll(findOrder(call));
    return DONE;
  }),

  route('PUT /api/order/:id/pickup-auto', call => {
    const order = findOrder(call);
    const { pickupAddress, pickupDate: day, pickupTime } = readBody<PickupBody>(call);
    const time = PICKUP_TIMES.find(value => value === pickupTime);
    if (!time || !day || !/^\d{4}-\d\d-\d\d$/.test(day)) {
      throw new Refusal(400, 'ORD030', 'Please choose a day and a time.');
    }
    const address = pickupAddress ?? order.shippingAddress;
    call.world.returns.book(order, { kind: 'pickup', address, day, time });
    return DONE;
  }),
  route('POST /api/order/:id/pickup-missed', call => {
    call.world.returns.reportMissedPickup(findOrder(call));
    return DONE;
  }),

  route('GET /api/order/drop-off', (call): { data: DropOffLocationRecord[] } => ({
    data: /^\d{5}(-\d{4})?$/.test(readQuery(call, 'postalCode').trim())
      ? listDropOffPlaces(readQuery(call, 'sortBy'))
      : [],
  })),
  route('PUT /api/order/:id/drop-off', call => {
    const order = findOrder(call);
    const { location } = readBody<{ location: DropOffLocationRecord }>(call);
    const place = listDropOffPlaces().find(({ locationId }) => locationId === location?.locationId);
    if (!place) {
      throw new Refusal(400, 'ORD031', 'Please choose a drop off location.');
    }
    call.world.returns.book(order, { kind: 'dropOff', place });
    return DONE;
  }),
];
