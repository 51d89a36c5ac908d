import type { PaymentIntent, StripeError } from '@stripe/stripe-react-native';
import { Config, IS_IOS } from '@/config/build';
import { toFailure } from './outcomes';
import { createCardToken } from './stripeApi';
import { loadStripeSdk } from './stripeSdk';
import type { PaymentOutcome, Processor } from './types';

type Sdk = Awaited<ReturnType<typeof loadStripeSdk>>;
type Result = { paymentIntent?: PaymentIntent.Result; error?: StripeError<string> };

const pay = async (confirm: (sdk: Sdk) => Promise<Result>): Promise<PaymentOutcome> => {
  try {
    const { paymentIntent, error } = await confirm(await loadStripeSdk());
    if (error) {
      return error.code === 'Canceled'
        ? { kind: 'cancelled' }
        : { kind: 'failed', error, isDeclined: error.stripeErrorCode === 'card_declined' };
    }
    return paymentIntent?.status === 'Succeeded'
      ? { kind: 'paid' }
      : { kind: 'unconfirmed', result: paymentIntent ?? {} };
  } catch (error) {
    return toFailure(error);
  }
};

export const processor: Processor = {
  createCardToken,
  confirmPayment: clientSecret => pay(sdk => sdk.confirmPayment(clientSecret)),
  canUsePaySheet: async () =>
    IS_IOS && !!Config.IOS_MERCHANT_ID && (await loadStripeSdk()).isPlatformPaySupported(),
  payOnSheet: ({ clientSecret, label, amount, currencyCode }) =>
    pay(({ confirmPlatformPayPayment, PlatformPay }) =>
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
