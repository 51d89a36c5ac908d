import { createContext, type ReactNode, useContext, useLayoutEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useWaitingForActiveOrder } from '@/hooks/payments/useWaitingForActiveOrder';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import { activeOrders } from '@/state/orders/activeOrders';
import { authorizeKlarnaOrder } from '@/state/payments/authorizeKlarnaOrder';
import { newOrder } from '@/state/payments/newOrder';
import { requestOrder } from '@/state/payments/requestOrder';
import {
  useApplePayOrder,
  useCcInstantPayOrder,
  useCcPayOrder,
  useKlarnaOrder,
} from './payHandlers';
import { selectIsCheckoutChanging } from './selectIsCheckoutChanging';

const { CREDIT_CARD, KLARNA } = PAYMENT_METHOD_CODES;

const usePay = () => {
  const stage = useAppSelector(newOrder.selectors.selectStage);
  const method = useAppSelector(newOrder.selectors.selectMethod);
  const isInDoubt = useAppSelector(newOrder.selectors.selectDoubtSince) !== undefined;
  const isChanging = useAppSelector(selectIsCheckoutChanging);
  useWaitingForActiveOrder();
  return {
    onCCPress: useCcPayOrder(),
    onCCinstantPress: useCcInstantPayOrder(),
    onApplePayPress: useApplePayOrder(),
    onKlarnaPress: useKlarnaOrder(),
    /** For whichever button shows: a modal may have started another method than the button's. */
    isLoading: stage !== 'idle' || isChanging,
    /** The order is out of the customer's hands. */
    isSubmitting:
      stage === 'placed' ||
      (stage === 'sending' && method === CREDIT_CARD) ||
      (stage === 'paying' && method === KLARNA),
    /** An order may exist that is yet to be listed, an earlier summary's among them. */
    mayBeOrdered: stage !== 'idle' || isInDoubt,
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
  const getState = useGetState();
  const dispatch = useDispatch();
  const [isFresh, setIsFresh] = useState(false);
  useLayoutEffect(() => {
    const state = getState();
    for (const { selectors, creators } of [requestOrder, authorizeKlarnaOrder]) {
      if (!selectors.selectLoading(state)) {
        dispatch(creators.reset());
      }
    }
    if (newOrder.selectors.selectIsStuck(state)) {
      dispatch(newOrder.creators.giveUp());
    }
    // The new order is known by not having been there before.
    if (!newOrder.selectors.selectKnown(state)) {
      dispatch(activeOrders.creators.fetch());
    }
    setIsFresh(true);
  }, [getState, dispatch]);
  return isFresh ? <Provider>{children}</Provider> : null;
}
