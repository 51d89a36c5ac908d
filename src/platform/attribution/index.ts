import { Config } from '@/config/build';

type Kit = typeof import('singular-react-native');

/** Seconds that Singular holds its first report on iOS, for the customer's answer on tracking. */
const CONSENT_TIMEOUT = 300;

let singular: Kit['Singular'] | undefined;

/**
 * Tells Singular what customers do, so that it can credit the ad that brought them. Only the phones'
 * analytics client speaks to it. Before `start`, and in a build without an account, nothing happens.
 */
export const attribution = {
  start() {
    if (!Config.SINGULAR_KEY || !Config.SINGULAR_SECRET) {
      return;
    }
    const { Singular, SingularConfig }: Kit = require('singular-react-native');
    Singular.init(
      // Android ignores both options.
      new SingularConfig(Config.SINGULAR_KEY, Config.SINGULAR_SECRET)
        .withSkAdNetworkEnabled(true)
        .withWaitForTrackingAuthorizationWithTimeoutInterval(CONSENT_TIMEOUT),
    );
    singular = Singular;
  },

  track(event: string, properties: object = {}) {
    // Its native half takes nothing but JSON.
    singular?.eventWithArgs(event, JSON.parse(JSON.stringify(properties)));
  },

  /** With the empty id: a guest. */
  identify(userId: string) {
    if (userId) {
      singular?.setCustomUserId(userId);
    } else {
      singular?.unsetCustomUserId();
    }
  },
};
