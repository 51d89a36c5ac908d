import type { PaymentIntent, StripeError } from '@stripe/stripe-react-native';
import { Config, IS_IOS } from '@/config/build';
import { toFailure } from './outcomes';
import { createCardToken } from './stripeApi';
import { loadStripeSdk } from './stripeSdk';
import type { PaymentOutcome, Processor } from './types';

type Sdk = Awaited<ReturnType<typeof loadStripeSdk>>;
type Result = { paymentIntent?: PaymentIntent.Result; error?: StripeError<string> };

const toOutcome = ({ paymentIntent, error }: Result): PaymentOutcome => {
  if (!error) {
    // The rest of the intent tells of the card, and where its holder lives.
    const { id, status } = paymentIntent ?? {};
    return status === 'Succeeded'
      ? { kind: 'paid' }
      : { kind: 'unconfirmed', result: { id, status } };
  }
  // The SDK also says "Canceled" when the bank's check has failed, and then gives the reason.
  if (error.code === 'Canceled' && !error.stripeErrorCode) {
    return { kind: 'cancelled' };
  }
  return {
    kind: 'failed',
    // On iOS `message` is written for developers.
    error: { ...error, message: error.localizedMessage || error.message },
    isDeclined: error.stripeErrorCode === 'card_declined',
  };
};

const pay = async (clientSecret: string, confirm: (sdk: Sdk) => Promise<Result>) => {
  try {
    const sdk = await loadStripeSdk();
    const outcome = toOutcome(await confirm(sdk));
    if (outcome.kind !== 'failed' || outcome.isDeclined) {
      return outcome;
    }
    // After a payment the SDK reads the intent again, and reports a failure when only that fails.
    const checked = toOutcome(await sdk.retrievePaymentIntent(clientSecret));
    return checked.kind === 'paid' ? checked : outcome;
  } catch (error) {
    return toFailure(error);
  }
};

export const processor: Processor = {
  createCardToken,
  confirmPayment: clientSecret => pay(clientSecret, sdk => sdk.confirmPayment(clientSecret)),
  canUsePaySheet: async () =>
    IS_IOS && !!Config.IOS_MERCHANT_ID && (await loadStripeSdk()).isPlatformPaySupported(),
  payOnSheet: ({ clientSecret, label, amount, currencyCode }) =>
    pay(clientSecret, ({ confirmPlatformPayPayment, PlatformPay }) =>
      confirmPlatformPayPayment(clientSecret, {
        applePay: {
          cartItems: [{ label, amount, paymentType: PlatformPay.PaymentType.Immediate }],
          merchantCountryCode: 'US',
          // Apple takes only the upper-case code.
          currencyCode: currencyCode.toUpperCase(),
          shippingMethods: [],
        },
      }),
    ),
};
