import { useState } from 'react';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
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

/** Lets a card pay an order, and leaves the screen when it does. */
export const usePayments = ({ cardId, orderId, doNotCharge = false }: CardForOrder) => {
  const close = useCloseScreen();
  const { show } = useNotification();
  const [setCard, collect, fetchOrder] = useActions([
    setOrderCard.creators.fetch,
    collectPayment.creators.fetch,
    order.creators.fetch,
  ]);
  const isFinalPayment = useAppSelector(
    state => order.selectors.selectState(state, orderId) === ORDER_STATUSES.RETURN_CONFIRMED_FAILED,
  );
  const isRunning = useAppSelector(
    state =>
      setOrderCard.selectors.selectLoading(state) || collectPayment.selectors.selectLoading(state),
  );
  const [isProcessing, setIsProcessing] = useState(false);
  const data = { orderId };

  const charge = () => {
    setIsProcessing(true);
    collect({
      data: { orderId, type: isFinalPayment ? 'collect' : 'charge-auth' },
      showErrorNotification: true,
      // It is paid, whether or not the order can be read again.
      onSuccess: () => fetchOrder({ data, onSuccess: close, onError: close }),
      onError: () => {
        setIsProcessing(false);
        // The order may have another card by now, which is then the one to try again.
        fetchOrder({ data });
      },
    });
  };

  const changeCard = () => {
    setIsProcessing(true);
    setCard({
      data: { orderId, source: cardId },
      onSuccess: () => {
        if (doNotCharge) {
          fetchOrder({ data });
          close();
        } else {
          charge();
        }
      },
      onError: failure => {
        setIsProcessing(false);
        // Whoever opens the choice of a card tells of this failure.
        if (!doNotCharge) {
          show({ title: getErrorMessage(failure) });
        }
      },
    });
  };

  return {
    onUseNewCard: useDebounceCallback(changeCard),
    onTryAgain: useDebounceCallback(charge),
    isLoading: isRunning || isProcessing,
    isProcessing,
  };
};
