import { fetchActiveOrder } from '@/api/endpoints/orders';
import type { OrderId } from '@/api/records/orders';
import { type ApiResponse, getIsResponseOk } from '@/api/responses';
import { readRetryStrategy, type Subject } from '../kit';

type Change = { orderId?: OrderId };

/** Changes of one order take turns. Lists of orders wait for all of them. */
export const getOrderSubject = ({ orderId }: Change): Subject => `orders/${orderId}`;

/**
 * How a card is charged: once for each tap. Only the look at the order is tried again, never the charge
 * itself, whose answer may be all that was lost.
 */
export const CHARGE = {
  changes: getOrderSubject,
  retryStrategy: readRetryStrategy,
  mayBeRepeated: true,
};

/**
 * After a lost answer, fetches the order and tells by its state whether the change was made. An order that
 * comes without one doesn't tell: the change is sent, and the server decides.
 */
export const findInOrder =
  (getIsDone: (state: string) => boolean) =>
  async (data: { orderId: OrderId }): Promise<ApiResponse<{ success: boolean }> | undefined> => {
    const response = await fetchActiveOrder(data);
    if (!getIsResponseOk(response)) {
      return response as ApiResponse<never>;
    }
    const { state } = response.data;
    return state && getIsDone(state) ? { ...response, data: { success: true } } : undefined;
  };
