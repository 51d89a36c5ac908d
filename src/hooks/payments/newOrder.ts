import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { OrderAnswer, OrderBody } from '@/api/records/orders';
import { CONNECTION_ERRORS, getApiErrorCode } from '@/api/responses';
import { useIsFocused } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { closetCart } from '@/state/closet/closetCart';
import type { Outcome } from '@/state/kit';
import { activeOrders } from '@/state/orders/activeOrders';
import { newOrder } from '@/state/payments/newOrder';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';
import { ORDER_POLL_INTERVAL, requestOrder } from '@/state/payments/requestOrder';
import { getErrorMessage } from '@/utils/errors';

export const getFailureCode = (failure: unknown) => getApiErrorCode({ data: failure }) ?? '';

/** The notification for a failed order that no screen can mend. */
export const toFailureNotice = (failure: unknown) => ({
  title: t('confirmOrderSummary.error', { code: getFailureCode(failure) }),
  body: getErrorMessage(failure, ''),
});

/** The same in the checkout, which also says when there was no connection. */
export const toCheckoutNotice = (failure: unknown) => ({
  ...toFailureNotice(failure),
  ...(CONNECTION_ERRORS.includes(failure) && { body: t('summary.paymentNetworkError') }),
});

/** Polls the active orders until the new one is listed, for as long as the screen is in front. */
export const useWaitingForActiveOrder = () => {
  const fetchOrders = useAction(activeOrders.creators.fetch);
  const deadline = useAppSelector(newOrder.selectors.selectDeadline);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused || Date.now() > deadline) {
      return;
    }
    fetchOrders();
    const timer = setInterval(() => {
      fetchOrders();
      if (Date.now() > deadline) {
        clearInterval(timer);
      }
    }, ORDER_POLL_INTERVAL);
    return () => clearInterval(timer);
  }, [isFocused, deadline, fetchOrders]);
};

/** Says whether it is clear where an order goes. If not, asks the customer to choose an address. */
export const useDestinationCheck = () => {
  const getState = useGetState();
  const { show } = useNotification();
  return () => {
    const { selectAddresses, selectShippingAddressIndex } = auth.selectors;
    const state = getState();
    // Removing the default address marks no other.
    const isClear = selectAddresses(state).length < 2 || selectShippingAddressIndex(state) >= 0;
    if (!isClear) {
      show({ title: t('confirmOrderSummary.chooseAddress') });
    }
    return isClear;
  };
};

type Body = OrderBody & Required<Pick<OrderBody, 'paymentMethodCode'>>;

/**
 * Sends an order. The outcome is `dropped`, and nothing was sent, while another order is under way, when
 * `isReady` says no, or when the active orders of before could not be fetched. `isReady` may ask the
 * server whether the customer can order at all, and is told whether they may have done so already.
 */
export const useSendOrder = () => {
  const dispatch = useDispatch();
  const getState = useGetState();
  const send = useSend(requestOrder.creators.fetch);
  const fetchOrders = useSend(activeOrders.creators.fetch);

  return async (
    data: Body,
    isReady: (isInDoubt: boolean) => boolean | Promise<boolean> = () => true,
  ): Promise<Outcome<OrderAnswer>> => {
    const { selectStage, selectKnown, selectIsInDoubt } = newOrder.selectors;
    const state = getState();
    if (selectStage(state) !== 'idle') {
      return { kind: 'dropped' };
    }
    const isReplayed = selectIsInDoubt(state, data.customBox);
    dispatch(
      newOrder.creators.begin({
        method: data.paymentMethodCode,
        customBox: data.customBox,
        itemIds: data.customBox ? [] : closetCart.selectors.selectItems(state),
        grandTotal: orderPrecalculation.selectors.selectGrandTotal(state),
      }),
    );
    // Without the active orders of before, the new one could not be told from them if its answer is lost.
    const areEarlierOrdersKnown = async () =>
      !!selectKnown(getState()) ||
      (await fetchOrders({ showErrorNotification: true })).kind === 'done';
    if (!(await isReady(isReplayed)) || !(await areEarlierOrdersKnown())) {
      dispatch(newOrder.creators.giveUp());
      return { kind: 'dropped' };
    }
    return send({ data }, { isReplayed });
  };
};
