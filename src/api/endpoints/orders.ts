/*
 * Builds the requests for an order's life: its price beforehand, placing it, listing it, paying,
 * giving feedback and sending a box back. Nothing is kept between calls, so each one that changes
 * an order is given its id again. Many of those changes name no shape, so a caller that shows the
 * order has to fetch it anew, for example with `fetchActiveOrder`.
 */
import { api, path } from '../client';
import { inData, listInData, maybeInData, success } from '../records/common';
import {
  customBox,
  type DropOffLocationRecord,
  type DropOffSort,
  dropOffLocation,
  type FeedbackBody,
  type OrderBody,
  type OrderId,
  order,
  orderAnswer,
  orderPrecalculation,
  ordersAnswer,
  type PickupBody,
} from '../records/orders';

/** What the cart would cost. */
export const fetchOrderPrecalculation = () =>
  api.expecting(orderPrecalculation).search('/api/shop/order/precalculation/v1');

/** The server charges a saved card itself; every other way to pay is finished on the phone. */
export const requestOrder = (order: OrderBody) =>
  api
    .expecting(orderAnswer)
    .post(order.paymentMethodCode === 'cc' ? '/api/shop/order/v2' : '/shop/sales/orders/v1', order);

/** `last` is the last order of the page before. */
export const fetchOrders = (query?: { last?: OrderId }) =>
  api.expecting(ordersAnswer).get('/api/v2/order/my', query);

/**
 * Expects the same shape as `fetchOrders`, from another path, so one piece of code can read both
 * lists.
 */
export const fetchActiveOrders = (query?: object) =>
  api.expecting(ordersAnswer).get('/shop/sales/user-orders/v1', query);

export const fetchActiveOrder = ({ orderId }: { orderId: OrderId }) =>
  api.expecting(order).get(path`/shop/sales/user-orders/${orderId}/v1`);

/**
 * Sent as a DELETE on the `cancel` path, with no reason or other body.
 */
export const cancelActiveOrder = ({ orderId }: { orderId: OrderId }) =>
  api.delete(path`/api/order/${orderId}/cancel`);

/** `source` is the card that pays from now on. */
export const setOrderCard = ({ orderId, source }: { orderId: OrderId; source: string }) =>
  api.put(path`/api/order/${orderId}/edit-source`, { source });

export const collectPayment = ({
  orderId,
  type,
}: {
  orderId: OrderId;
  /**
   * Becomes the last segment of the path: 'collect' ends it in `/collect`. A new value here is
   * therefore a new endpoint, which the server must know.
   */
  type: 'charge-auth' | 'collect';
}) => api.put(path`/api/order/${orderId}/${type}`);

/**
 * The shape is `maybeInData`, so be ready for an answer that holds no order.
 */
export const giveFeedback = ({ data }: { orderId?: OrderId; data: FeedbackBody }) =>
  api.expecting(maybeInData(order)).post('/api/sales/order-feedback/v2', data);

export const orderKeepAll = ({ orderId }: { orderId: OrderId }) =>
  api.put(path`/api/order/${orderId}/keep-all`, { mobile: true });

/** Places near a ZIP code that take a box back. */
export const fetchDropOff = ({ postalCode, sortBy }: { postalCode: string; sortBy: DropOffSort }) =>
  api.expecting(listInData(dropOffLocation)).get('/api/order/drop-off', { postalCode, sortBy });

export const dropOff = ({
  orderId,
  location,
}: {
  orderId: OrderId;
  /**
   * The whole record is sent, not an id, so pass on one that `fetchDropOff` returned.
   */
  location: DropOffLocationRecord;
}) => api.put(path`/api/order/${orderId}/drop-off`, { location });

/**
 * `payload` is spread last, so a `mobile` field in it would replace the `true` set here.
 */
export const requestPickUp = ({ orderId, payload }: { orderId: OrderId; payload: PickupBody }) =>
  api.put(path`/api/order/${orderId}/pickup-auto`, { mobile: true, ...payload });

export const pickupMissed = (id: OrderId) =>
  api.expecting(success).post(path`/api/order/${id}/pickup-missed`);

export const fetchCustomBoxById = (id: string) =>
  api.expecting(inData(customBox)).get(path`/api/v1/custom-box/active/${id}`);

/**
 * Expects the same shape as `fetchCustomBoxById`, so callers can treat a box alike however it was
 * found.
 */
export const fetchCustomBoxByShareName = (shareName: string) =>
  api.expecting(inData(customBox)).get(path`/api/v1/custom-box/active/share-name/${shareName}`);
