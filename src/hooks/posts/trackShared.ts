/*
 * Reports shares of posts and of profiles. Both hooks return a function that takes an optional
 * channel and passes a pair of event names to `trackShared`, which sends the first name when a
 * channel is given and the second when none is. The hooks take the route's details at render, but
 * read the store when the returned function is called, so a sign-in in between is seen.
 */
import { useRouteName, useRouteParams } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { ACTION_NAMES } from '@/platform/analytics/events';
import {
  type ACTION_CHOICES,
  BOOL_MAPPING,
  SHARE_CHANNEL_TYPE,
  TRACKING_CONTEXT,
} from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import type { EventProperties } from '@/platform/analytics/types';
import { auth } from '@/state/account/auth';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';

const { selectIsAuthenticated } = auth.selectors;

/** What analytics learns of a post that somebody shares. */
export const getSharedPost = (state: AppState, postId: string | undefined) => {
  if (!postId) {
    // Spreading undefined adds no keys, so a share without a post id is still reported, with its
    // context and flags alone.
    return undefined;
  }
  const itemId = post.selectors.selectProduct(state, postId);
  const sizelessSku = productSize.selectors.selectSizelessSku(state, itemId);
  return {
    postId,
    type: post.selectors.selectTrackingType(state, postId),
    itemId,
    brandName: productSizeless.selectors.selectBrandName(state, sizelessSku),
    posterId: post.selectors.selectUser(state, postId),
  };
};

/** Without a channel, only the intent to share is known. */
export const trackShared = (
  [shared, tapped]: [shared: string, tapped: string],
  channel: string | undefined,
  properties: EventProperties,
) =>
  channel
    ? track(shared, { ...properties, channel: SHARE_CHANNEL_TYPE[channel] ?? channel })
    : track(tapped, properties);

/**
 * A route listed here wins over the `context` parameter: on Feed the table's value is sent even if
 * the route carries another. Unlisted routes fall back to the parameter.
 */
const CONTEXT_BY_ROUTE: Readonly<Record<string, string | undefined>> = {
  Feed: TRACKING_CONTEXT.FEED,
  UserPostPreview: TRACKING_CONTEXT.USER_FEED,
  ProfilePostPreview: TRACKING_CONTEXT.PROFILE_FEED,
};

/** Tells analytics that a post was shared, and by which channel. */
export const useTrackPostShared = (postId: string | undefined) => {
  const getState = useGetState();
  const route = useRouteName();
  const given = useRouteParams()?.context;
  return (channel?: string) => {
    // One snapshot serves all the properties, so they agree with each other.
    const state = getState();
    trackShared([ACTION_NAMES.POST_SHARED, ACTION_NAMES.POST_SHARED_TAPPED], channel, {
      ...getSharedPost(state, postId),
      context: (route && CONTEXT_BY_ROUTE[route]) ?? given,
      postedByMe: BOOL_MAPPING[`${post.selectors.selectIsMyPost(state, postId)}`],
      authenticated: BOOL_MAPPING[`${selectIsAuthenticated(state)}`],
    });
  };
};

/**
 * Derived from the values of the table, so a choice added there is accepted here without an edit.
 */
export type Interaction =
  (typeof ACTION_CHOICES.INTERACTION)[keyof typeof ACTION_CHOICES.INTERACTION];

/** Reports that a profile, or a live show, was shared. */
export const useTrackProfileShared = (
  fallbackUserId: string | undefined,
  context: string | undefined,
  interaction: Interaction,
) => {
  const getState = useGetState();
  // The route's user comes first; the fallback counts only where the route gives null or
  // undefined.
  const userId = useRouteParams()?.userId ?? fallbackUserId;
  return (channel?: string) =>
    trackShared([ACTION_NAMES.PROFILE_SHARED, ACTION_NAMES.PROFILE_SHARED_TAPPED], channel, {
      userId,
      context,
      interaction,
      authenticated: BOOL_MAPPING[`${selectIsAuthenticated(getState())}`],
    });
};
