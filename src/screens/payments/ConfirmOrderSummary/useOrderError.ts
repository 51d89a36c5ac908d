import { useDispatch } from 'react-redux';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { getFailureCode, toCheckoutNotice } from '@/hooks/payments/newOrder';
import { useNotification } from '@/hooks/shell/notices';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { orderAmbassadorCartCleanUp } from '@/state/closet/requests';
import type { AppState } from '@/state/kit';
import {
  AMBASSADOR_ERROR,
  CART_EMPTY_ERROR,
  ORDER_CHANGED_ERROR,
  OUT_OF_STOCK_ERROR,
  SHOULD_SHOW_MODAL_ERRORS,
  SHOULD_SHOW_NAME_ERRORS,
} from '@/state/orders/errorCodes';
import { authorizeKlarnaOrder } from '@/state/payments/authorizeKlarnaOrder';
import { AMBASSADOR } from '@/state/payments/constants';
import { requestOrder } from '@/state/payments/requestOrder';
import { isRecord } from '@/utils/equality';
import { usePayContext } from './pay/PayContext';
import { useShowOrderChange } from './pay/useOrderCheck';

const selectError = (state: AppState) =>
  requestOrder.selectors.selectError(state) || authorizeKlarnaOrder.selectors.selectError(state);

/** Opens what can mend a failed order or Klarna authorisation, or else says what failed. */
export const useOrderError = () => {
  const dispatch = useDispatch();
  const { navigate, setParams } = useNavigation();
  const { show } = useNotification();
  const showOrderChange = useShowOrderChange();
  const { onCCPress, onCCinstantPress, onApplePayPress, onKlarnaPress } = usePayContext();
  const error = useAppSelector(selectError);

  const onAmbassadorChoice = ({ action }: { action: string }) => {
    if (action === AMBASSADOR) {
      dispatch(orderAmbassadorCartCleanUp.creators.fetch());
    }
    setParams({ ambassadorAction: action });
  };

  useOnChange(error, () => {
    if (!error) {
      return;
    }
    dispatch(requestOrder.creators.reset());
    dispatch(authorizeKlarnaOrder.creators.reset());

    const code = getFailureCode(error);
    const shortcuts = { onKlarnaPress, onApplePayPress };
    if (isRecord(error) && getFailureCode(error.data) === OUT_OF_STOCK_ERROR) {
      navigate('OutOfStockInfo');
    } else if (SHOULD_SHOW_MODAL_ERRORS.includes(code)) {
      const context = TRACKING_CONTEXT.CONFIRM_ORDER_SUMMARY;
      navigate('ConfirmOrderError', { context, ...shortcuts });
    } else if (SHOULD_SHOW_NAME_ERRORS.includes(code)) {
      navigate('ConfirmOrderNames', { code, onCCPress, onCCinstantPress, ...shortcuts });
    } else if (code === AMBASSADOR_ERROR) {
      navigate('ConfirmOrderAmbassador', { onSubmit: onAmbassadorChoice });
    } else if (code === ORDER_CHANGED_ERROR || code === CART_EMPTY_ERROR) {
      showOrderChange(code);
    } else {
      show(toCheckoutNotice(error));
    }
  });
};
