import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { trackSuccess } from '@/hooks/orders/tracking';
import { order } from '@/state/orders/order';
import { newOrder } from '@/state/payments/newOrder';

/** Finishes the checkout when its order shows up among the active ones. */
export const useActiveOrder = () => {
  const getState = useGetState();
  const close = useCloseScreen();
  const ambassadorAction = useNavigationParam('ConfirmOrderSummary', 'ambassadorAction');
  const id = useAppSelector(newOrder.selectors.selectListedId);
  useOnChange(id, () => {
    if (id === undefined) {
      return;
    }
    const state = getState();
    close();
    trackSuccess({
      tag: order.selectors.selectTag(state, id),
      paymentMethodCode: order.selectors.selectPaymentMethod(state, id),
      ambassadorAction,
      grandTotal: newOrder.selectors.selectGrandTotal(state),
    });
  });
};
