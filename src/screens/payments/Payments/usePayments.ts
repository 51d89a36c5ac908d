import { useState } from 'react';
import { useSend } from '@/hooks/core/send';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useCharge } from '@/hooks/orders/useCharge';
import { useNotification } from '@/hooks/shell/notices';
import { order } from '@/state/orders/order';
import { collectPayment, setOrderCard } from '@/state/orders/requests';
import { ORDER_STATUSES } from '@/state/orders/statuses';
import { getErrorMessage } from '@/utils/errors';

export type CardForOrder = {
  cardId: string;
  orderId: string;
  /** The order only gets the card: nothing is due now. */
  doNotCharge?: boolean;
};

/** Makes a card pay an order, and leaves the screen once it does. */
export const usePayments = ({ cardId, orderId, doNotCharge = false }: CardForOrder) => {
  const close = useCloseScreen();
  const getState = useGetState();
  const { show } = useNotification();
  const setCard = useSend(setOrderCard.creators.fetch);
  const payOnce = useCharge(orderId, order.selectors.selectIsDeclined);
  const fetchOrder = useSend(order.creators.fetch);
  const isFinalPayment = useAppSelector(
    state => order.selectors.selectState(state, orderId) === ORDER_STATUSES.RETURN_CONFIRMED_FAILED,
  );
  const isRunning = useAppSelector(
    state =>
      setOrderCard.selectors.selectLoading(state) || collectPayment.selectors.selectLoading(state),
  );
  const [isProcessing, setIsProcessing] = useState(false);
  // It waits for the change before it, and tells how the order stands whatever came of that.
  const refresh = () => fetchOrder({ data: { orderId } });

  const charge = async () => {
    setIsProcessing(true);
    const type = isFinalPayment ? 'collect' : 'charge-auth';
    const isPaid = await payOnce({
      create: options => collectPayment.creators.fetch({ data: { orderId, type }, ...options }),
      read: refresh,
    });
    if (isPaid) {
      close();
    }
    setIsProcessing(false);
  };

  const changeCard = async () => {
    setIsProcessing(true);
    const change = setCard({ data: { orderId, source: cardId } });
    const refreshed = refresh();
    const outcome = await change;
    if (outcome.kind === 'done' && !doNotCharge) {
      return charge();
    }
    if (outcome.kind === 'done') {
      close();
    } else if (outcome.kind === 'failed' && !doNotCharge) {
      // Without a charge, the box's summary shows the failure: this screen was opened from there.
      await refreshed;
      // Or else a new default card has paid the order meanwhile.
      if (order.selectors.selectIsDeclined(getState(), orderId)) {
        show({ title: getErrorMessage(outcome.failure) });
      }
    }
    setIsProcessing(false);
  };

  return {
    onUseNewCard: useDebounceCallback(changeCard),
    onTryAgain: useDebounceCallback(charge),
    isLoading: isRunning || isProcessing,
    isProcessing,
  };
};
