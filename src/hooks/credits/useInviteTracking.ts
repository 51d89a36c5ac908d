import { useRouteName } from '@/hooks/core/navigation';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { SHARE_CHANNEL_TYPE, TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import type { RouteName } from '@/routes/names';

const CONTEXT_BY_ROUTE: Readonly<Partial<Record<RouteName, string>>> = {
  Profile: TRACKING_CONTEXT.MY_PROFILE,
  More: TRACKING_CONTEXT.MORE,
  MyCredits: TRACKING_CONTEXT.MY_CREDITS,
  MyCreditsCredits: TRACKING_CONTEXT.MY_CREDITS,
};

const trackLinkShared = (channel?: string) =>
  track(ACTION_NAMES.INVITE_LINK_SHARED, {
    context: TRACKING_CONTEXT.MORE,
    channel: channel && (SHARE_CHANNEL_TYPE[channel] ?? channel),
  });

/** Tells analytics that the customer wants to invite friends, and how the link went out. */
export const useInviteTracking = () => {
  const context = CONTEXT_BY_ROUTE[useRouteName()];
  return {
    trackTapped: () => track(ACTION_NAMES.INVITE_TAPPED, { context }),
    trackLinkShared,
  };
};
