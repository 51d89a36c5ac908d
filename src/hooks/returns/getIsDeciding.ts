import type { OrderId } from '@/api/records/orders';
import { navigator } from '@/routes/service';

/** Whether the customer is just now deciding what to keep of this very box. */
export const getIsDeciding = (orderId: OrderId) => {
  const { name, params } = (navigator.isReady() && navigator.getCurrentRoute()) || {};
  return name === 'Feedback' && Object(params).orderId === orderId;
};
