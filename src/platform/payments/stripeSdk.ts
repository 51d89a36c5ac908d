import { Config } from '@/config/build';
import { t } from '@/i18n/t';
import { ProcessorError } from './ProcessorError';

type Sdk = typeof import('@stripe/stripe-react-native');

const URL_SCHEME = 'ostivan';

/** Where a bank's 3-D Secure page sends the customer back to. The SDK makes it from the scheme. */
export const RETURN_URL = `${URL_SCHEME}://safepay`;

let loading: Promise<Sdk> | undefined;

const load = async () => {
  if (!Config.STRIPE_KEY) {
    throw new ProcessorError(t('payments.unavailable'));
  }
  const sdk: Sdk = require('@stripe/stripe-react-native');
  await sdk.initStripe({
    publishableKey: Config.STRIPE_KEY,
    merchantIdentifier: Config.IOS_MERCHANT_ID || undefined,
    urlScheme: URL_SCHEME,
  });
  return sdk;
};

/** Stripe's SDK, once it has its key and the merchant id. A failed start is tried again. */
export const loadStripeSdk = () => {
  loading ??= load().catch(error => {
    loading = undefined;
    throw error;
  });
  return loading;
};
