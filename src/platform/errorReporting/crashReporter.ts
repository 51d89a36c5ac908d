import { prepareReport } from './prepareReport';
import type { CrashReporter } from './types';

let client: typeof import('@sentry/react-native') | undefined;

export const crashReporter: CrashReporter = {
  start(options) {
    client = require('@sentry/react-native') as typeof import('@sentry/react-native');
    // Without its native layer Sentry sends from JavaScript; with that layer enabled but not
    // started, reports stay on the phone.
    client.init({ enableNative: false, beforeSend: prepareReport, ...options });
  },
  captureException: (error, context) => void client?.captureException(error, context),
  addBreadcrumb: breadcrumb => client?.addBreadcrumb(breadcrumb),
  setTag: (name, value) => client?.setTag(name, value),
  setUser: user => client?.setUser(user),
};
