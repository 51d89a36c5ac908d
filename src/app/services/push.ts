/*
 * Connects push notifications with the app's links, the subscription of the device and analytics.
 * The launching notification and later taps both end in `openTapped`, which passes deep links on.
 * The closing of the sign-in form starts the other path: ask for permission, get a token,
 * subscribe, report the result. A sign-out ends the subscription.
 */
import { useOnAuthChange } from '@/hooks/account/session/useOnAuthChange';
import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { requestNotifications } from '@/hooks/messages/notificationPermission';
import { useEffectTracking } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { identify, track } from '@/platform/analytics/track';
import { captureException } from '@/platform/errorReporting/report';
import { links } from '@/platform/links';
import { PushBridge } from '@/platform/push';
import type { TapParams } from '@/platform/push/types';
import { auth } from '@/state/account/auth';
import { signIn } from '@/state/account/signIn';
import { gates } from '@/state/shell/gates';

const { selectEmail, selectIsAuthenticated, selectTrackId } = auth.selectors;

/** From here on the notification is a link like any other: see `useDeepLinks`. */
const openTapped = ({ type, url }: TapParams) => {
  // The data comes with the notification, so the address is checked too; a tap of another type,
  // such as `other`, opens nothing.
  if (type === 'deeplink' && typeof url === 'string') {
    links.open(url);
  }
};

const openLaunchLink = async () => {
  const params = await PushBridge.takeLaunchParams();
  if (params) {
    openTapped(params);
  }
};

const useGetInitialNotification = () =>
  useMountEffect(() => {
    // Not awaited, so taps are heard while the launch data is still being read, and a failure
    // there is reported without costing the listener.
    openLaunchLink().catch(captureException);
    return PushBridge.addTapListener(openTapped);
  });

const useTrackPermission = () => {
  const getState = useGetState();
  return useEffectTracking(async ({ enabled }: { enabled: boolean }) => {
    // Read at the time of the report, not of the render; without an e-mail nothing is sent.
    const email = selectEmail(getState());
    if (email) {
      const answer = BOOL_MAPPING[`${enabled}`];
      // Awaited so that the event follows the identification. For `enabled: true` both carry
      // `yes`.
      await identify(selectTrackId(getState()), email, { notificationEnabled: answer });
      track(ACTION_NAMES.PUSH_NOTIFICATION_PERMISSIONS, { enabled: answer });
    }
  });
};

/** Push counts as enabled when the device has a token, whatever the customer answered. */
const useRegisterTokenCallback = () => {
  const trackPermission = useTrackPermission();
  return useEvent(async () => {
    // The answer is not looked at. A rejection here skips the report and goes to the caller's
    // `catch`, while a missing token is reported as `no`.
    await requestNotifications();
    try {
      PushBridge.subscribe(await PushBridge.Token.getToken());
      trackPermission({ enabled: true });
    } catch {
      trackPermission({ enabled: false });
    }
  });
};

/** The sign-in screen resets its form when it closes, so the question comes once it is gone. */
const useRegisterAfterSignIn = () => {
  const getState = useGetState();
  const isFormInitial = useAppSelector(signIn.selectors.selectIsInitial);
  const registerToken = useRegisterTokenCallback();
  // This runs when the form is first filled as well as when it is reset, hence the check of
  // `isFormInitial` below. The state is read afresh, since the sign-in has changed it meanwhile.
  useOnChange(isFormInitial, () => {
    const state = getState();
    const isInApp = selectIsAuthenticated(state) && !gates.selectors.selectIsSplashVisible(state);
    if (isFormInitial && isInApp) {
      registerToken().catch(captureException);
    }
  });
};

const useHandleLogout = () =>
  useOnAuthChange(undefined, () => void PushBridge.unsubscribe().catch(captureException));

/** Opens tapped notifications, and keeps the device subscribed from a sign-in to the sign-out. */
export const usePushNotifications = () => {
  useMountEffect(PushBridge.start);
  useGetInitialNotification();
  useRegisterAfterSignIn();
  useHandleLogout();
};
