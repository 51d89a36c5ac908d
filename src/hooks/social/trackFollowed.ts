/*
 * Builds the event for a follow out of the store's data on the followed person. The hook returns a
 * callback that hands its properties to `trackFollowed`, which adds the event name.
 */
import { useCallback } from 'react';
import { useGetState } from '@/hooks/core/store';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import type { EventProperties } from '@/platform/analytics/types';
import { user } from '@/state/social/user';

export const trackFollowed = (properties: EventProperties) =>
  track(ACTION_NAMES.POSTER_FOLLOWED, properties);

/** Tells analytics of a follow that the customer asked for. */
export const useTrackFollowed = ({ posterId, context }: { posterId: string; context?: string }) => {
  const getState = useGetState();
  return useCallback(() => {
    // Read at the call and not at render, so a caller that tracks before dispatching the follow
    // reports the earlier follower count.
    const state = getState();
    trackFollowed({
      context,
      posterId,
      posterName: user.selectors.selectFullName(state, posterId),
      posterGender: user.selectors.selectGender(state, posterId),
      autofollow: 'no',
      followerCount: user.selectors.selectFollowersCount(state, posterId),
    });
  }, [posterId, context, getState]);
};
