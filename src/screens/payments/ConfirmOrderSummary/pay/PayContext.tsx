import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/core/store';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import type { Action, AppState } from '@/state/kit';
import { activeOrders } from '@/state/orders/activeOrders';
import { authorizeKlarnaOrder } from '@/state/payments/authorizeKlarnaOrder';
import { requestOrder } from '@/state/payments/requestOrder';
import {
  useApplePayOrder,
  useCcInstantPayOrder,
  useCcPayOrder,
  useKlarnaOrder,
} from './payHandlers';
import { selectIsCheckoutChanging } from './selectIsCheckoutChanging';
import { useAttempt } from './useAttempt';
import { useWaitingForActiveOrder } from './useWaitingForActiveOrder';

const usePay = () => {
  const [attempt, stage] = useAttempt();
  const isRequesting = !!useAppSelector(requestOrder.selectors.selectLoading);
  const isListLoading = !!useAppSelector(activeOrders.selectors.selectLoading);
  const isChanging = useAppSelector(selectIsCheckoutChanging);
  const isAuthorizing = !!useAppSelector(authorizeKlarnaOrder.selectors.selectLoading);
  const isAuthorized = useAppSelector(authorizeKlarnaOrder.selectors.selectSuccess);

  const stripeSuccess = stage.kind === 'paid' || isAuthorized;
  useWaitingForActiveOrder(stripeSuccess);

  const isSendingByCard =
    stage.kind === 'running' && stage.method === PAYMENT_METHOD_CODES.CREDIT_CARD;
  return {
    onCCPress: useCcPayOrder(attempt),
    onCCinstantPress: useCcInstantPayOrder(attempt),
    onApplePayPress: useApplePayOrder(attempt),
    onKlarnaPress: useKlarnaOrder(attempt),
    /**
     * For whichever button shows: a modal may have started another method than the button's. The
     * list counts too, as it may be about to show an order whose answer was lost.
     */
    isLoading:
      isRequesting || isListLoading || isChanging || stripeSuccess || stage.kind === 'running',
    /** The order is out of the customer's hands. A card order's lasts until the list has answered. */
    isSubmitting: isSendingByCard || isAuthorizing || stripeSuccess,
    /** An order may exist that the list is yet to show, an earlier summary's among them. */
    mayBeOrdered:
      isSendingByCard || isRequesting || isListLoading || isAuthorizing || stripeSuccess,
    /** The server has the order and needs nothing more. */
    isOrdered: stripeSuccess || stage.kind === 'placed',
    attempt,
  };
};

const PayContext = createContext<ReturnType<typeof usePay> | undefined>(undefined);

export const usePayContext = () => {
  const pay = useContext(PayContext);
  if (!pay) {
    throw new Error('usePayContext needs a PayContextProvider');
  }
  return pay;
};

type Props = { children: ReactNode };

function Provider({ children }: Props) {
  return <PayContext value={usePay()}>{children}</PayContext>;
}

/** Draws nothing until what an earlier checkout left in the store is gone. */
export function PayContextProvider({ children }: Props) {
  const { getState, dispatch } = useStore<AppState, Action>();
  const [isFresh, setIsFresh] = useState(false);
  useLayoutEffect(() => {
    const state = getState();
    // A request that is still out keeps its place: it holds back a second order.
    for (const { selectors, creators } of [requestOrder, authorizeKlarnaOrder]) {
      if (!selectors.selectLoading(state)) {
        dispatch(creators.reset());
      }
    }
    // The new order is known by a rise of this count.
    if (activeOrders.selectors.selectTotalDocs(state) === undefined) {
      dispatch(activeOrders.creators.fetch());
    }
    setIsFresh(true);
  }, [getState, dispatch]);
  return isFresh ? <Provider>{children}</Provider> : null;
}
