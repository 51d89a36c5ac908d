import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { closetCart } from '@/state/closet/closetCart';
import type { Action, AppState } from '@/state/kit';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';
import { cartPaymentMethods } from '@/state/payments/paymentMethods';
import { ConfirmOrderSummaryLayout } from './ConfirmOrderSummaryLayout';
import { PayContextProvider, usePayContext } from './pay/PayContext';
import { useActiveOrder } from './useActiveOrder';
import { useOrderError } from './useOrderError';

const { selectItemsLength, selectPositiveLoading } = closetCart.selectors;

/** The last screen of the checkout: what the cart costs, where it goes, and the button that orders. */
export default function ConfirmOrderSummary() {
  return (
    <PayContextProvider>
      <Summary />
    </PayContextProvider>
  );
}

function Summary() {
  useOrderError();
  useActiveOrder();
  useCalculateCartNativePayment();
  useFollowCart();
  return <ConfirmOrderSummaryLayout />;
}

/** The ways in which a cart may be paid depend on what it costs. */
const useCalculateCartNativePayment = () => {
  const total = useAppSelector(orderPrecalculation.selectors.selectTotal);
  const fetchMethods = useAction(cartPaymentMethods.creators.fetch);
  useEffect(() => {
    if (total) {
      fetchMethods();
    }
  }, [total]);
};

/** Prices the cart anew when it changes, and leaves when there is nothing in it. */
const useFollowCart = () => {
  const { getState, dispatch } = useStore<AppState, Action>();
  const close = useCloseScreen();
  const count = useAppSelector(selectItemsLength);
  useEffect(() => {
    if (!selectPositiveLoading(getState())) {
      // The price of an empty cart would stay on as the $0.00 of the next one, until that is priced.
      dispatch(orderPrecalculation.creators[count > 0 ? 'fetch' : 'reset']());
    }
  }, [count, getState, dispatch]);

  // The order itself empties the cart on the server, a moment before it is listed.
  const { mayBeOrdered } = usePayContext();
  const isLoading = useAppSelector(selectPositiveLoading);
  const hasNothingLeft = count === 0 && !isLoading && !mayBeOrdered;
  useEffect(() => {
    if (hasNothingLeft) {
      close();
    }
  }, [hasNothingLeft, close]);
};
