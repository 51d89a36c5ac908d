/*
 * Gives a callback that reports a tap leading to the credits, along with the place it came from.
 */
import { useCallback } from 'react';
import { useRouteName, useRouteParams } from '@/hooks/core/navigation';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';

const CONTEXTS: Readonly<Record<string, string | undefined>> = {
  Profile: TRACKING_CONTEXT.PROFILE_FEED,
  Feed: TRACKING_CONTEXT.MAIN_FEED,
  UserPostPreview: TRACKING_CONTEXT.USER_FEED,
};

/** Tells analytics from where the customer went to look at the credits. */
export const useTrackCreditScreenTapped = () => {
  const trackTapped = useTappedEvent();
  const route = useRouteName();
  // The route's own `context` comes first, then the table. Without that parameter, Feed gives
  // `MAIN_FEED`, and a route the table lacks gives `MORE`.
  const context = useRouteParams()?.context ?? CONTEXTS[route] ?? TRACKING_CONTEXT.MORE;
  return useCallback(
    () => trackTapped(ACTION_NAMES.CREDIT_SCREEN_TAPPED, { context }),
    [trackTapped, context],
  );
};
