/*
 * Sends the analytics events for profile, messages, network state, reports, legal pages and the
 * privacy switch. Callers pass plain facts; the functions here pick the event name, bring the
 * facts into the shape of the event and hand both to `track`. Nothing is kept between calls.
 */
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import type { EventProperties } from '@/platform/analytics/types';
import type { NetworkRecord } from '@/platform/network/types';

type Place = { context?: string; isAuthenticated: boolean };

/**
 * The boolean becomes the string 'true' or 'false', which is the key for the lookup in
 * BOOL_MAPPING.
 */
const toProperties = ({ context, isAuthenticated }: Place) => ({
  context,
  authenticated: BOOL_MAPPING[`${isAuthenticated}`],
});

export const trackLoaded = () => track(ACTION_NAMES.PROFILE_LOADED);

export const trackEditTapped = () => track(ACTION_NAMES.EDIT_PROFILE_TAPPED);

export const trackMessageSent = ({
  context,
  messageLength,
}: {
  context?: string;
  messageLength: number;
}) => track(ACTION_NAMES.MESSAGE_SENT, { context, messageLength });

/**
 * Waits until the device knows both whether it is connected and whether the internet is reachable.
 */
export const trackNetStateChanged = ({ type, isConnected, isInternetReachable }: NetworkRecord) => {
  // False counts as known, so a lost connection is reported; null or undefined in either field
  // sends nothing.
  if (typeof isConnected === 'boolean' && typeof isInternetReachable === 'boolean') {
    track(ACTION_NAMES.NET_STATE_CHANGED, { type, isConnected, isInternetReachable });
  }
};

export const trackReported = (properties: EventProperties) =>
  track(ACTION_NAMES.CONTENT_REPORTED, properties);

export const trackTermsTapped = (place: Place) =>
  track(ACTION_NAMES.TERMS_LOADED, toProperties(place));

export const trackPrivacy = (place: Place) =>
  track(ACTION_NAMES.PRIVACY_LOADED, toProperties(place));

/**
 * `isPublic` is reported as the state switched to: true gives 'public'.
 */
export const trackPrivacySwitched = ({ isPublic }: { isPublic: boolean }) =>
  track(ACTION_NAMES.TOGGLE_PRIVATE_ACCOUNT, { toState: isPublic ? 'public' : 'private' });
