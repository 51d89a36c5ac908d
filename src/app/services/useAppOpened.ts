/*
 * Runs on mount and at each later return to the foreground. A signed-in customer is refetched by a
 * dispatch that nothing waits for, and then the opening is reported: identifyCustomer sends who is
 * using the app, and only after that is the opening event tracked. On Android a timestamp shared
 * by the whole module limits how often the report goes out, but not the refetch.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { IS_ANDROID } from '@/config/build';
import { useAppReopened } from '@/hooks/core/appState';
import { useGetState } from '@/hooks/core/store';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING, PLATFORM } from '@/platform/analytics/eventValues';
import { identify, track } from '@/platform/analytics/track';
import { BUILD_NUMBER, VERSION } from '@/platform/device';
import { captureException } from '@/platform/errorReporting/report';
import { auth } from '@/state/account/auth';
import { updateAvatar } from '@/state/account/updateAvatar';
import type { AppState } from '@/state/kit';
import { intro } from '@/state/onboarding/intro';
import { app } from '@/state/shell/app';
import { invite } from '@/state/social/invite';

/** Android reports every switch to another app as backgrounding: more events would be noise. */
const SHORTEST_PAUSE = 900_000;
/**
 * Negative infinity makes the first difference infinite, so the first opening passes the check. It
 * sits outside the hook, so a remount does not reset it.
 */
let lastReport = Number.NEGATIVE_INFINITY;

const toText = (fact: unknown) => BOOL_MAPPING[`${!!fact}`];

const identifyCustomer = (state: AppState) => {
  const of = auth.selectors;
  const trackId = of.selectTrackId(state);
  const wall = {
    'AB-registrationWallDisabled': !intro.selectors.selectRegistrationWallEnabled(state),
  };
  // Without a track id or a signed-in customer, only the registration wall flag is sent, with no
  // id or email.
  if (!trackId || !of.selectIsAuthenticated(state)) {
    return identify(undefined, undefined, wall);
  }
  return identify(trackId, of.selectEmail(state), {
    darkMode: app.selectors.selectDarkMode(state),
    firstName: of.selectFirstName(state),
    customerId: of.selectUserId(state),
    maxPurchaseCreditPercentage: of.selectMaxPurchaseCredits(state),
    contactsEnabled: toText(invite.selectors.selectContactsPermission(state) === 'granted'),
    ...wall,
    ...(IS_ANDROID
      ? { notificationEnabled: 'yes', $android_store_version: VERSION }
      : { $ios_store_version: VERSION }),
  });
};

const reportOpening = async (getState: () => AppState) => {
  if (IS_ANDROID) {
    if (Date.now() - lastReport < SHORTEST_PAUSE) {
      return;
    }
    // Set before the first await, so that a second opening during a slow identify is already held
    // back.
    lastReport = Date.now();
  }
  await identifyCustomer(getState());
  // Read afresh, because the refetch or a sign-in may have changed the state while identify was
  // awaited.
  const state = getState();
  const of = auth.selectors;
  track(ACTION_NAMES.APP_OPENED, {
    codePushLabel: app.selectors.selectCodePushLabel(state) ?? undefined,
    appVersion: VERSION,
    buildNumber: BUILD_NUMBER,
    platform: PLATFORM.MOBILE,
    customPlayer: toText(of.selectIsCustomPlayerEnabled()),
    emailVerified: toText(of.selectIsEmailVerified(state)),
    phoneVerified: toText(of.selectIsPhoneVerified(state)),
    authenticated: toText(of.selectIsAuthenticated(state)),
  });
};

/** Each time the app comes to the foreground: refetches the customer, and tells analytics. */
export const useAppOpened = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const onOpened = () => {
    const state = getState();
    // On Android the image picker backgrounds the app: a refetch would bring back the old avatar.
    const isUploading = IS_ANDROID && updateAvatar.selectors.selectLoading(state) === true;
    if (auth.selectors.selectIsAuthenticated(state) && !isUploading) {
      dispatch(auth.creators.fetch());
    }
    reportOpening(getState).catch(captureException);
  };
  useEffect(onOpened, []);
  useAppReopened(onOpened);
};
