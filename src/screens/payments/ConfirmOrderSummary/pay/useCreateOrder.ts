import { LayoutAnimation } from 'react-native';
import { useStore } from 'react-redux';
import type { OrderAnswer, PaymentMethodCode } from '@/api/records/payment';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import type { Action, AppState } from '@/state/kit';
import { wizardCompletion } from '@/state/onboarding/wizardCompletion';
import { PERSONAL } from '@/state/payments/constants';
import { requestOrder } from '@/state/payments/requestOrder';
import { modal } from '@/state/shell/modal';
import type { Attempt } from './useAttempt';

/** The tap that orders the cart. It may be handed to a modal: it reads everything at the press. */
export const useCreateOrder = (
  attempt: Attempt,
  paymentMethodCode: PaymentMethodCode,
  onSuccess: (answer: OrderAnswer) => void,
) => {
  const { getState, dispatch } = useStore<AppState, Action>();
  const { navigate } = useNavigation();
  const ambassadorAction = useNavigationParam('ConfirmOrderSummary', 'ambassadorAction');

  const send = () => {
    if (!attempt.isWanted) {
      return;
    }
    dispatch(
      requestOrder.creators.fetch({
        data: { paymentMethodCode, ...(ambassadorAction === PERSONAL && { ambassadorAction }) },
        onSuccess,
        onError: attempt.end,
      }),
    );
  };

  return useDebounceCallback(() => {
    const state = getState();
    const isByCard = paymentMethodCode === PAYMENT_METHOD_CODES.CREDIT_CARD;
    if (!wizardCompletion.selectWizardCompleted(state)) {
      dispatch(modal.creators.open({ routeName: 'WizardPrompt' }));
    } else if (isByCard && auth.selectors.selectCardAuthorized(state) !== true) {
      const context = TRACKING_CONTEXT.CONFIRM_ORDER_SUMMARY;
      navigate('CardDetails', { goBackOnSave: true, context });
    } else if (attempt.begin(paymentMethodCode)) {
      LayoutAnimation.easeInEaseOut();
      // The overlay must not offer to cancel the order of an earlier intent.
      dispatch(requestOrder.creators.reset());
      attempt.sendUnlessFound(send, attempt.end);
    }
  });
};
