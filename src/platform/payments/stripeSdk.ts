import { Config } from '@/config/build';
import { t } from '@/i18n/t';
import { ProcessorError } from './ProcessorError';

type Sdk = typeof import('@stripe/stripe-react-native');

let loading: Promise<Sdk> | undefined;

const load = async () => {
  if (!Config.STRIPE_KEY) {
    throw new ProcessorError(t('payments.unavailable'));
  }
  const sdk: Sdk = require('@stripe/stripe-react-native');
  await sdk.initStripe({
    publishableKey: Config.STRIPE_KEY,
    merchantIdentifier: Config.IOS_MERCHANT_ID || undefined,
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
