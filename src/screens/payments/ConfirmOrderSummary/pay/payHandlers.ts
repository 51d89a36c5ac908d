import type { OrderAnswer, PaymentIntent, PaymentMethodCode } from '@/api/records/payment';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { maskSecrets } from '@/platform/errorReporting/maskSecrets';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { processor } from '@/platform/payments';
import type { PaymentOutcome } from '@/platform/payments/types';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import { activeOrders } from '@/state/orders/activeOrders';
import { getErrorMessage } from '@/utils/errors';
import type { Attempt } from './useAttempt';
import { useCreateOrder } from './useCreateOrder';

const { CREDIT_CARD, CREDIT_CARD_INSTANT, NATIVE, KLARNA } = PAYMENT_METHOD_CODES;

/** Who is paid, as the pay sheet says it. */
const MERCHANT = 'TORVALE INC.';

const report = (error: AppError, extra: Record<string, unknown>) =>
  captureException(error, { extra: maskSecrets(extra) });

/** The server charges the saved card. The active orders are fetched once, and not polled. */
export const useCcPayOrder = (attempt: Attempt) => {
  const fetchOrders = useAction(activeOrders.creators.fetch);
  const onEnd = () => attempt.endAs('placed');
  return useCreateOrder(attempt, CREDIT_CARD, () =>
    fetchOrders({ onSuccess: onEnd, onError: onEnd }),
  );
};

/**
 * Orders with a method that is paid on the phone. `pay` starts from the answer itself, so it runs
 * once for each, however the renders fall. `type` names the button in a report.
 */
const useOrderWithIntent = (
  attempt: Attempt,
  method: PaymentMethodCode,
  type: string,
  pay: (intent: PaymentIntent) => void,
) => {
  const { show } = useNotification();
  return useCreateOrder(attempt, method, (response: OrderAnswer) => {
    const intent = response.paymentIntent;
    if (!intent) {
      show({ title: t('defaultError') });
      report(new AppError('Order without paymentIntent', type), { response });
    }
    if (attempt.isWanted && intent?.method === method && intent.clientSecret && intent.amount) {
      pay(intent);
    } else {
      attempt.end();
    }
  });
};

/** Ends the attempt by what the processor says. `name` names the payment in a report. */
const useSettle = (attempt: Attempt, name: string, { reportsDeclines = false } = {}) => {
  const { show } = useNotification();
  const fail = (title: string, extra: Record<string, unknown>) => {
    show({ title });
    report(new AppError(name, 'Stripe'), extra);
    // The money may have moved, with only the processor's answer lost.
    attempt.lookForOrder();
  };
  return (outcome: PaymentOutcome) => {
    switch (outcome.kind) {
      case 'paid':
        return attempt.endAs('paid');
      case 'cancelled':
        break;
      case 'unconfirmed':
        fail(t('defaultError'), { confirm: outcome.result });
        break;
      case 'failed':
        if (outcome.isDeclined && !reportsDeclines) {
          show({ title: getErrorMessage(outcome.error) });
        } else {
          fail(getErrorMessage(outcome.error), { error: outcome.error });
        }
    }
    return attempt.end();
  };
};

export const useCcInstantPayOrder = (attempt: Attempt) => {
  const settle = useSettle(attempt, 'cc-instant', { reportsDeclines: true });
  return useOrderWithIntent(attempt, CREDIT_CARD_INSTANT, 'CreditCardInstant', async intent =>
    settle(
      intent.status === 'succeeded'
        ? { kind: 'paid' }
        : await processor.confirmPayment(intent.clientSecret),
    ),
  );
};

export const useApplePayOrder = (attempt: Attempt) => {
  const settle = useSettle(attempt, 'ApplePay');
  return useOrderWithIntent(attempt, NATIVE, 'ApplePayButton', async intent =>
    settle(
      await processor.payOnSheet({
        clientSecret: intent.clientSecret,
        label: MERCHANT,
        amount: (intent.amount / 100).toFixed(2),
        currencyCode: intent.currency,
      }),
    ),
  );
};

/** Klarna's sheet goes on from here, and its authorisation is a request of its own. */
export const useKlarnaOrder = (attempt: Attempt) => {
  const { navigate } = useNavigation();
  return useOrderWithIntent(attempt, KLARNA, 'KlarnaButton', ({ clientSecret }) => {
    attempt.end();
    navigate('KlarnaPayment', { clientSecret });
  });
};
