import type { PushNotificationEvent } from '@braze/react-native-sdk';
import type { NotificationResponse } from 'expo-notifications';
import { IS_ANDROID } from '@/config/build';
import { captureException } from '../errorReporting/report';
import { getBraze } from './braze';
import type { Push, TapParams } from './types';

// The library's own door would also start its registration with Expo's push service.
const badge = (): typeof import('expo-notifications/build/setBadgeCountAsync') =>
  require('expo-notifications/build/setBadgeCountAsync');
const token = (): typeof import('expo-notifications/build/getDevicePushTokenAsync') =>
  require('expo-notifications/build/getDevicePushTokenAsync');
const leaving = (): typeof import('expo-notifications/build/unregisterForNotificationsAsync') =>
  require('expo-notifications/build/unregisterForNotificationsAsync');
const taps = (): typeof import('expo-notifications/build/NotificationsEmitter') =>
  require('expo-notifications/build/NotificationsEmitter');

/** On iOS, Braze takes the token and opens its notifications' links by itself. */
const getAndroidBraze = () => (IS_ANDROID ? getBraze() : undefined);

/** `content.data` is filled for Expo's own format; other senders' fields stay in the raw message. */
const readResponse = ({ notification }: NotificationResponse): TapParams => {
  const { content, trigger } = notification.request;
  const raw = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  return { ...raw?.payload, ...raw?.remoteMessage?.data, ...content.data };
};

const readBrazeEvent = ({ url }: PushNotificationEvent): TapParams =>
  url ? { type: 'deeplink', url } : {};

export const PushBridge: Push = {
  Badge: { setBadge: count => void badge().setBadgeCountAsync(count).catch(captureException) },
  Token: { getToken: async () => String((await token().getDevicePushTokenAsync()).data) },

  start: () => void getBraze(),

  subscribe(deviceToken) {
    const braze = getAndroidBraze();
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
    if (response) {
      // Or a reload of the script would open it again.
      taps().clearLastNotificationResponse();
      return readResponse(response);
    }
    const braze = getAndroidBraze();
    return braze
      ? new Promise(resolve =>
          braze.getInitialPushPayload(event => resolve(event && readBrazeEvent(event))),
        )
      : null;
  },

  addTapListener(onTap) {
    const own = taps().addNotificationResponseReceivedListener(response => {
      taps().clearLastNotificationResponse();
      onTap(readResponse(response));
    });
    const ofBraze = getAndroidBraze()?.addListener('pushNotificationEvent', event => {
      if (event.payload_type === 'push_opened') {
        onTap(readBrazeEvent(event));
      }
    });
    return () => {
      own.remove();
      ofBraze?.remove();
    };
  },
};
