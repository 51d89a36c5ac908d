import { useRef } from 'react';
import { useStore } from 'react-redux';
import type { OrdersAnswer } from '@/api/records/order';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { getFailureCode, getIsUnanswered, toFailureNotice } from '@/hooks/payments/orderFailure';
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
  const { navigate } = useNavigation();
  const close = useCloseScreen();
  const { show } = useNotification();
  const context = useNavigationParam('ConfirmOrder', 'context');
  const customBoxId = useNavigationParam('ConfirmOrder', 'customBoxId');
  const isPlaced = useRef(false);

  const refresh = (onSuccess: (list: OrdersAnswer) => void) => {
    if (customBoxId) {
      dispatch(customBox.creators.fetch({ data: customBoxId }));
    }
    dispatch(activeOrders.creators.fetch({ onSuccess }));
  };

  const confirm = useDebounceCallback(() => {
    if (selectIsLoading(getState())) {
      return;
    }
    if (isPlaced.current) {
      refresh(close);
      return;
    }
    const data = { customBox: customBoxId, paymentMethodCode: PAYMENT_METHOD_CODES.CREDIT_CARD };
    const onSuccess = () => {
      isPlaced.current = true;
      refresh(close);
    };
    dispatch(requestOrder.creators.reset());
    dispatch(requestOrder.creators.fetch({ data, onSuccess }));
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
    if (getIsUnanswered(error)) {
      const before = activeOrders.selectors.selectTotalDocs(getState()) ?? Infinity;
      refresh(({ meta }) => (meta?.totalDocs ?? 0) > before && close());
    }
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
