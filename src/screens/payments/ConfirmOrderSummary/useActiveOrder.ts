import { useStore } from 'react-redux';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useCallbackOnce } from '@/hooks/core/render';
import { useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { trackSuccess } from '@/hooks/orders/tracking';
import { clearCart } from '@/state/closet/requests';
import type { Action, AppState } from '@/state/kit';
import { activeOrders } from '@/state/orders/activeOrders';
import { order } from '@/state/orders/order';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';
import { requestOrder } from '@/state/payments/requestOrder';
import { usePayContext } from './pay/PayContext';
import { selectOrdered } from './pay/useAttempt';

const { selectTotalDocs, selectFirstOrderId, selectItems } = activeOrders.selectors;

const selectIsOwnOrderListed = (state: AppState) => {
  const id =
    requestOrder.selectors.selectOrderId(state) ??
    requestOrder.selectors.selectData(state)?.order?._id;
  return !!id && selectItems(state).includes(id);
};

/** Finishes the checkout when its order shows up among the active ones. */
export const useActiveOrder = () => {
  const { getState, dispatch } = useStore<AppState, Action>();
  const close = useCloseScreen();
  const ambassadorAction = useNavigationParam('ConfirmOrderSummary', 'ambassadorAction');
  const { attempt, isOrdered } = usePayContext();

  const finish = useCallbackOnce(() => {
    const state = getState();
    const { itemIds, grandTotal } = attempt.ordered ?? selectOrdered(state);
    const id = selectFirstOrderId(state) ?? '';
    close();
    trackSuccess({
      tag: order.selectors.selectTag(state, id),
      paymentMethodCode: order.selectors.selectPaymentMethod(state, id),
      ambassadorAction,
      grandTotal,
    });
    dispatch(clearCart.creators.resetProducts(itemIds));
    dispatch(orderPrecalculation.creators.reset());
  });

  const count = useAppSelector(selectTotalDocs);
  useOnChange(count, before => before !== undefined && (count ?? 0) > before && finish());

  // The count does not rise when it was unknown, or when another order has ended since it was fetched.
  const isListed = useAppSelector(selectIsOwnOrderListed) && isOrdered;
  useOnChange(isListed, () => isListed && finish());
};
