import { t } from '@/i18n/t';
import { captureException } from '../errorReporting/report';
import type { AnnounceUpload } from './types';

// Importing `expo-notifications` itself would also register with Expo's push service.
const handler = (): typeof import('expo-notifications/build/NotificationsHandler') =>
  require('expo-notifications/build/NotificationsHandler');
const channels = (): typeof import('expo-notifications/build/setNotificationChannelAsync') =>
  require('expo-notifications/build/setNotificationChannelAsync');
const scheduler = (): typeof import('expo-notifications/build/scheduleNotificationAsync') =>
  require('expo-notifications/build/scheduleNotificationAsync');
const tray = (): typeof import('expo-notifications/build/dismissNotificationAsync') =>
  require('expo-notifications/build/dismissNotificationAsync');
const kinds = (): typeof import('expo-notifications/build/NotificationChannelManager.types') =>
  require('expo-notifications/build/NotificationChannelManager.types');

/** Names the channel and its one notification, which replaces the last, also one of an earlier run. */
const ID = 'upload';

/** The steps so far. One waits for the other, or the end of a short upload would come first. */
let steps: Promise<unknown> | undefined;

const setUp = async () => {
  // While the app is in front, a notification shows only if this says so.
  handler().setNotificationHandler({
    handleNotification: async ({ request }) => ({
      shouldShowList: request.identifier === ID,
      shouldShowBanner: false,
      shouldPlaySound: false,
      shouldSetBadge: false,
    }),
  });
  await channels().setNotificationChannelAsync(ID, {
    name: t('recording.onProgressTitleNoItemName'),
    importance: kinds().AndroidImportance.LOW,
    showBadge: false,
  });
};

const enqueue = (step: () => Promise<unknown>) => {
  steps = (steps ?? setUp()).then(step).catch(captureException);
};

const show = (title: string, body?: string) =>
  enqueue(() =>
    scheduler().scheduleNotificationAsync({
      identifier: ID,
      content: { title, body },
      trigger: { channelId: ID },
    }),
  );

export const announceUpload: AnnounceUpload = ({ notification }) => {
  show(notification.onProgressTitle);
  return outcome => {
    if (outcome.kind === 'cancelled') {
      show(notification.onCancelledTitle, notification.onCancelledMessage);
    } else if (outcome.kind === 'failed' || outcome.status >= 300) {
      show(notification.onErrorTitle, notification.onErrorMessage);
    } else {
      enqueue(() => tray().dismissNotificationAsync(ID));
    }
  };
};
