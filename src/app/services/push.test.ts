/*
 * Checks the push hook in a started app, with the notification emitter, the device token, the
 * Braze SDK, analytics and the permission service mocked. `start` hides the splash and mounts the
 * hook, and the `closeSignIn` it returns fills and resets the sign-in form, which is the change
 * that makes the hook register the device. `mockLaunch` and `mockTap` play the system's side: the
 * notification that launched the app, and the listener the app has left for later taps.
 */
import Braze from '@braze/react-native-sdk';
import { act, renderHook } from '@testing-library/react-native';
import { getDevicePushTokenAsync } from 'expo-notifications/build/getDevicePushTokenAsync';
import { identify, track } from '@/platform/analytics/track';
import { links } from '@/platform/links';
import { permissionService } from '@/platform/permissions';
import { signIn } from '@/state/account/signIn';
import { SIGN_OUT } from '@/state/kit';
import { gates } from '@/state/shell/gates';
import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';
import { usePushNotifications } from './push';

/**
 * Jest lifts `jest.mock` above the imports and lets a factory use outer variables only when their
 * names begin with `mock`. Both are read inside functions, so a test can set them after the module
 * is mocked.
 */
let mockLaunch: object | null = null;
let mockTap = (_response: object) => {};
jest.mock('expo-notifications/build/NotificationsEmitter', () => ({
  getLastNotificationResponse: () => mockLaunch,
  clearLastNotificationResponse: () => {
    mockLaunch = null;
  },
  addNotificationResponseReceivedListener: (onTap: typeof mockTap) => {
    mockTap = onTap;
    return { remove: () => {} };
  },
}));
jest.mock('expo-notifications/build/getDevicePushTokenAsync');
jest.mock('@braze/react-native-sdk', () => ({
  __esModule: true,
  default: {
    initialize: jest.fn(),
    registerPushToken: jest.fn(),
    setPushNotificationSubscriptionType: jest.fn(),
  },
}));
jest.mock('@/config/buildValues', () => ({
  buildValues: { ENV: 'TEST', BRAZE_ANDROID_KEY: 'key', BRAZE_ENDPOINT: 'sdk.braze.test' },
}));
jest.mock('@/platform/analytics/track');
jest.mock('@/platform/permissions');

beforeEach(() => {
  // This forgets the calls but keeps the implementations, so the token has to be set again after a
  // test that made it fail.
  jest.clearAllMocks();
  jest.mocked(getDevicePushTokenAsync).mockResolvedValue({ type: 'android', data: 'token' });
});

const customer = aCustomer();

const start = async (options: Parameters<typeof startApp>[0]) => {
  const { store, wrapper } = await startApp(options);
  // While the splash is visible a closing form registers nothing, so it is hidden before the hook
  // mounts.
  store.dispatch(gates.creators.setIsSplashVisible(false));
  renderHook(usePushNotifications, { wrapper });
  const closeSignIn = async () => {
    // The e-mail takes the form out of its initial state; without it the reset would change
    // nothing and the hook would not react.
    await act(async () => store.dispatch(signIn.creators.setEmail(customer.email)));
    await act(async () => store.dispatch(signIn.creators.reset()));
  };
  return { store, closeSignIn };
};

const expectReport = (enabled: string) =>
  eventually(() =>
    expect(track).toHaveBeenCalledWith('push_notification_permissions', { enabled }),
  );

test('the device is subscribed when the sign-in closes, whatever the permission, until the sign-out', async () => {
  jest.mocked(permissionService.request).mockResolvedValue('blocked');
  const { store, closeSignIn } = await start({ signedInAs: customer });
  expect(permissionService.request).not.toHaveBeenCalled();

  await closeSignIn();
  await expectReport('yes');
  expect(Braze.registerPushToken).toHaveBeenCalledWith('token');
  expect(identify).toHaveBeenCalledWith(customer.trackId, customer.email, {
    notificationEnabled: 'yes',
  });

  await act(async () => store.dispatch({ type: SIGN_OUT }));
  // The form closes again, but nobody is signed in now, so no second `optedin` may follow.
  await closeSignIn();
  expect(jest.mocked(Braze.setPushNotificationSubscriptionType).mock.calls).toEqual([
    ['optedin'],
    ['unsubscribed'],
  ]);
});

test('without a token push is reported as not enabled', async () => {
  jest.mocked(getDevicePushTokenAsync).mockRejectedValue(new Error('no Firebase'));
  await (await start({ signedInAs: customer })).closeSignIn();
  await expectReport('no');
  expect(Braze.registerPushToken).not.toHaveBeenCalled();
});

test('the links of the launching notification and of later taps reach the app', async () => {
  const aResponse = (data: object) => ({
    notification: { request: { content: {}, trigger: { type: 'push', remoteMessage: { data } } } },
  });
  const opened: unknown[] = [];
  const stop = links.subscribe(({ uri }) => uri && opened.push(uri));
  // Set before the start, because the launch notification is read once, when the hook mounts.
  mockLaunch = aResponse({ type: 'deeplink', url: 'ostivan://chat' });
  await start({});
  await eventually(() => expect(opened).toHaveLength(1));

  mockTap(aResponse({ type: 'other', url: 'ostivan://invite' }));
  // The tap before this one has another type and is dropped, which leaves two links of three
  // notifications.
  mockTap(aResponse({ type: 'deeplink', url: 'ostivan://shop' }));
  expect(opened).toEqual(['ostivan://chat', 'ostivan://shop']);
  stop();
});
