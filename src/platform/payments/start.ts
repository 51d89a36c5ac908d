import { Config } from '@/config/build';
import { captureException } from '../errorReporting/report';
import { whenIdle } from '../idle';
import { loadStripeSdk } from './stripeSdk';

/** Starts the payment SDK, without holding up the first render. */
export const initPayments = () => {
  if (Config.STRIPE_KEY) {
    whenIdle(() => loadStripeSdk().catch(captureException));
  }
};
