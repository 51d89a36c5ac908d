import type { NotificationResponse } from 'expo-notifications';
import { IS_ANDROID } from '@/config/build';
import { captureException } from '../errorReporting/report';
import { getBraze } from './braze';
import type { Push, TapParams } from './types';

// Importing `expo-notifications` itself would also register with Expo's push service.
const badge = (): typeof import('expo-notifications/build/setBadgeCountAsync') =>
  require('expo-notifications/build/setBadgeCountAsync');
const token = (): typeof import('expo-notifications/build/getDevicePushTokenAsync') =>
  require('expo-notifications/build/getDevicePushTokenAsync');
const leaving = (): typeof import('expo-notifications/build/unregisterForNotificationsAsync') =>
  require('expo-notifications/build/unregisterForNotificationsAsync');
const taps = (): typeof import('expo-notifications/build/NotificationsEmitter') =>
  require('expo-notifications/build/NotificationsEmitter');

/** `content.data` is filled for Expo's own format; other senders' fields stay in the raw message. */
const readResponse = ({ notification }: NotificationResponse): TapParams => {
  const { content, trigger } = notification.request;
  const raw = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  return { ...raw?.payload, ...raw?.remoteMessage?.data, ...content.data };
};

/** Braze opens the links of its own notifications, which then reach the app like any link. */
export const PushBridge: Push = {
  Badge: { setBadge: count => void badge().setBadgeCountAsync(count).catch(captureException) },
  Token: { getToken: async () => String((await token().getDevicePushTokenAsync()).data) },

  start: () => void getBraze(),

  subscribe(deviceToken) {
    // On iOS, Braze takes the token by itself.
    const braze = IS_ANDROID ? getBraze() : undefined;
    braze?.registerPushToken(deviceToken);
    braze?.setPushNotificationSubscriptionType('optedin');
  },

  async unsubscribe() {
    if (IS_ANDROID) {
      getBraze()?.setPushNotificationSubscriptionType('unsubscribed');
    } else {
      await leaving().unregisterForNotificationsAsync();
    }
  },

  async takeLaunchParams() {
    const response = taps().getLastNotificationResponse();
    if (!response) {
      return null;
    }
    // Cleared, or a reload of the script would open the notification again.
    taps().clearLastNotificationResponse();
    return readResponse(response);
  },

  addTapListener(onTap) {
    const listener = taps().addNotificationResponseReceivedListener(response => {
      taps().clearLastNotificationResponse();
      onTap(readResponse(response));
    });
    return () => listener.remove();
  },
};
