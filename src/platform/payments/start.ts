import { Config } from '@/config/build';
import { captureException } from '../errorReporting/report';
import { whenIdle } from '../idle';
import { loadStripeSdk, RETURN_URL } from './stripeSdk';

/** Starts the payment SDK, without holding up the first render. */
export const initPayments = () => {
  if (Config.STRIPE_KEY) {
    whenIdle(() => loadStripeSdk().catch(captureException));
  }
};

/** Says whether a link is the return from a bank's check. On iOS its page stays open until the SDK has it. */
export const takePaymentReturn = (url: string) => {
  const isReturn = url.startsWith(RETURN_URL);
  if (isReturn) {
    loadStripeSdk()
      .then(sdk => sdk.handleURLCallback(url))
      .catch(captureException);
  }
  return isReturn;
};
