import type { Push } from './types';

/** A browser gets no push notifications. Where the app is installed, its icon shows the number. */
export const PushBridge: Push = {
  Badge: {
    // A page that is not installed, or stands in a frame, may be refused.
    setBadge: count => void navigator.setAppBadge?.(count).catch(() => {}),
  },
  Token: { getToken: () => Promise.reject(new Error('A browser has no push token')) },
  start: () => {},
  subscribe: () => {},
  unsubscribe: async () => {},
  takeLaunchParams: async () => null,
  addTapListener: () => () => {},
};
