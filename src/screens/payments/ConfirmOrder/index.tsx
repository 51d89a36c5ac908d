import { useRef } from 'react';
import { useStore } from 'react-redux';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { getFailureCode, toFailureNotice } from '@/hooks/payments/orderFailure';
import { useLostOrder } from '@/hooks/payments/useLostOrder';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import type { Action, AppState } from '@/state/kit';
import { activeOrders } from '@/state/orders/activeOrders';
import { customBox } from '@/state/orders/customBox';
import { SHOULD_SHOW_MODAL_ERRORS } from '@/state/orders/errorCodes';
import { requestOrder } from '@/state/payments/requestOrder';
import { ConfirmOrderSheet } from './ConfirmOrderSheet';

const selectIsLoading = (state: AppState) =>
  !!(requestOrder.selectors.selectLoading(state) || activeOrders.selectors.selectLoading(state));

/** Orders a creator's box, or else the cart, with the saved card. */
export default function ConfirmOrder() {
  const { getState, dispatch } = useStore<AppState, Action>();
  const { navigate, isFocused } = useNavigation();
  const close = useCloseScreen();
  const { show } = useNotification();
  const context = useNavigationParam('ConfirmOrder', 'context');
  const customBoxId = useNavigationParam('ConfirmOrder', 'customBoxId');
  const isPlaced = useRef(false);

  const refreshBox = () => customBoxId && dispatch(customBox.creators.fetch({ data: customBoxId }));
  const finish = () => {
    isPlaced.current = true;
    refreshBox();
    dispatch(activeOrders.creators.fetch({ onSuccess: close }));
  };
  const { lookForOrder, sendUnlessFound } = useLostOrder(() => {
    refreshBox();
    close();
  });

  const send = () => {
    // Whoever has closed the sheet meanwhile no longer wants the order.
    if (isFocused()) {
      const data = { customBox: customBoxId, paymentMethodCode: PAYMENT_METHOD_CODES.CREDIT_CARD };
      dispatch(requestOrder.creators.reset());
      dispatch(requestOrder.creators.fetch({ data, onSuccess: finish }));
    }
  };
  const confirm = useDebounceCallback(() => {
    if (selectIsLoading(getState())) {
      return;
    }
    if (isPlaced.current) {
      finish();
    } else {
      sendUnlessFound(send);
    }
  });

  const error = useAppSelector(requestOrder.selectors.selectError);
  useOnChange(error, () => {
    if (!error) {
      return;
    }
    dispatch(requestOrder.creators.reset());
    if (SHOULD_SHOW_MODAL_ERRORS.includes(getFailureCode(error))) {
      navigate('ConfirmOrderError', { context, customBoxId });
      return;
    }
    show(toFailureNotice(error));
    lookForOrder();
  });

  return (
    <ConfirmOrderSheet
      description={t(
        customBoxId
          ? 'orders.confirmYourOrderDescriptionCustomBox'
          : 'orders.confirmYourOrderDescription',
      )}
      isLoading={useAppSelector(selectIsLoading)}
      onPress={confirm}
    />
  );
}
