/*
 * Takes an order from the idle stage to the request. The `newOrder` slice is both the lock and the
 * record: an order is begun there first, then readiness and the list of active orders are awaited,
 * and only then is it sent. Leaving before the request answers `dropped`.
 */
import { useDispatch } from 'react-redux';
import type { OrderAnswer, OrderBody } from '@/api/records/orders';
import { useSend } from '@/hooks/core/send';
import { useGetState } from '@/hooks/core/store';
import { closetCart } from '@/state/closet/closetCart';
import type { Outcome } from '@/state/kit';
import { activeOrders } from '@/state/orders/activeOrders';
import { newOrder } from '@/state/payments/newOrder';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';
import { requestOrder } from '@/state/payments/requestOrder';

type Body = OrderBody & Required<Pick<OrderBody, 'paymentMethodCode'>>;

/**
 * Sends an order, unless another is under way. `isReady` may first ask the server whether the customer
 * can order at all.
 */
export const useSendOrder = () => {
  const dispatch = useDispatch();
  const getState = useGetState();
  const send = useSend(requestOrder.creators.fetch);
  const fetchOrders = useSend(activeOrders.creators.fetch);

  return async (
    data: Body,
    isReady: () => boolean | Promise<boolean> = () => true,
  ): Promise<Outcome<OrderAnswer>> => {
    const { selectStage, selectKnown, selectIsInDoubt } = newOrder.selectors;
    const state = getState();
    // Keep awaits out from between this check and `begin`, or a second call could read the idle
    // stage as well.
    if (selectStage(state) !== 'idle') {
      return { kind: 'dropped' };
    }
    // Read before `begin` is dispatched, so it tells of the earlier order and not of this one.
    const isReplayed = selectIsInDoubt(state, data.customBox);
    dispatch(
      newOrder.creators.begin({
        method: data.paymentMethodCode,
        customBox: data.customBox,
        itemIds: data.customBox ? [] : closetCart.selectors.selectItems(state),
        grandTotal: orderPrecalculation.selectors.selectGrandTotal(state),
      }),
    );
    // The new order is known by not having been there before.
    const isKnown = () => !!selectKnown(getState());
    // The list is fetched only if the state doesn't know it yet, and a failed fetch counts as a
    // no.
    const ask = async () =>
      isKnown() || (await fetchOrders({ showErrorNotification: true })).kind === 'done';
    // A customer who isn't ready costs no fetch of the list. Either refusal gives up the order
    // that was begun above.
    if (!(await isReady()) || !(await ask())) {
      dispatch(newOrder.creators.giveUp());
      return { kind: 'dropped' };
    }
    return send({ data }, { isReplayed });
  };
};
