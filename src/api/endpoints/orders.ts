import { api, path } from '../client';
import type { Done } from '../records/common';
import type {
  CustomBoxRecord,
  DropOffLocationRecord,
  DropOffSort,
  FeedbackBody,
  OrderId,
  OrderRecord,
  OrdersAnswer,
  PickupBody,
} from '../records/order';
import type { OrderAnswer, OrderBody, OrderPrecalculation } from '../records/payment';

/** What the cart would cost. */
export const fetchOrderPrecalculation = () =>
  api.post<OrderPrecalculation>('/api/shop/order/precalculation/v1');

/** The server charges a saved card itself; every other way to pay is finished on the phone. */
export const requestOrder = (order: OrderBody) =>
  api.post<OrderAnswer>(
    order.paymentMethodCode === 'cc' ? '/api/shop/order/v2' : '/shop/sales/orders/v1',
    order,
  );

/** `last` is the last order of the page before. */
export const fetchOrders = (query?: { last?: OrderId }) =>
  api.get<OrdersAnswer>('/api/v2/order/my', query);

export const fetchActiveOrders = (query?: object) =>
  api.get<OrdersAnswer>('/shop/sales/user-orders/v1', query);

export const fetchActiveOrder = ({ orderId }: { orderId: OrderId }) =>
  api.get<OrderRecord>(path`/shop/sales/user-orders/${orderId}/v1`);

export const cancelActiveOrder = ({ orderId }: { orderId: OrderId }) =>
  api.delete<Done>(path`/api/order/${orderId}/cancel`);

/** `source` is the card that pays from now on. */
export const setOrderCard = ({ orderId, source }: { orderId: OrderId; source: string }) =>
  api.put<Done>(path`/api/order/${orderId}/edit-source`, { source });

export const collectPayment = ({
  orderId,
  type,
}: {
  orderId: OrderId;
  type: 'charge-auth' | 'collect';
}) => api.put<Done>(path`/api/order/${orderId}/${type}`);

export const giveFeedback = ({ data }: { orderId?: OrderId; data: FeedbackBody }) =>
  api.post<{ data: OrderRecord }>('/api/sales/order-feedback/v2', data);

export const orderKeepAll = ({ orderId }: { orderId: OrderId }) =>
  api.put<Done>(path`/api/order/${orderId}/keep-all`, { mobile: true });

/** Places near a ZIP code that take a box back. */
export const fetchDropOff = ({ postalCode, sortBy }: { postalCode: string; sortBy: DropOffSort }) =>
  api.get<{ data: DropOffLocationRecord[] }>('/api/order/drop-off', { postalCode, sortBy });

export const dropOff = ({
  orderId,
  location,
}: {
  orderId: OrderId;
  location: DropOffLocationRecord;
}) => api.put<Done>(path`/api/order/${orderId}/drop-off`, { location });

export const requestPickUp = ({ orderId, payload }: { orderId: OrderId; payload: PickupBody }) =>
  api.put<Done>(path`/api/order/${orderId}/pickup-auto`, { mobile: true, ...payload });

export const pickupMissed = (id: OrderId) =>
  api.post<{ success?: boolean }>(path`/api/order/${id}/pickup-missed`);

export const fetchCustomBoxById = (id: string) =>
  api.get<{ data: CustomBoxRecord }>(path`/api/v1/custom-box/active/${id}`);

export const fetchCustomBoxByShareName = (shareName: string) =>
  api.get<{ data: CustomBoxRecord }>(path`/api/v1/custom-box/active/share-name/${shareName}`);
