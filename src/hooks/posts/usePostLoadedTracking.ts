/*
 * Reports a post each time a deck's post id changes to one that isn't empty. The effect passes the
 * id to `trackLoaded`, which reads the store at that moment and lets `getProperties` collect the
 * post's counts, the vote and the customer's verification flags. The feed is the caller's
 * `access`, or else the route's `context`.
 */
import { useEffect } from 'react';
import { useRouteParams } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING, FEED_ACCESS_KEYS } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';

/** The feeds of decks whose route does not name theirs. */
export const ACCESS_MAPPING = {
  UserPostPreview: FEED_ACCESS_KEYS.userProfile,
  ProfilePostPreview: FEED_ACCESS_KEYS.myProfile,
} as const;

/**
 * Reducing the value to a boolean first keeps the key to 'true' or 'false': a missing vote gives
 * 'false' and not 'undefined'.
 */
const yesOrNo = (value: unknown) => BOOL_MAPPING[`${!!value}`];

const getProperties = (state: AppState, postId: string) => {
  const of = post.selectors;
  const itemId = of.selectProduct(state, postId);
  const posterId = of.selectUser(state, postId);
  // Without a poster this stays falsy, and the spread below then leaves `posterGender` out
  // altogether.
  const posterGender = posterId && user.selectors.selectGender(state, posterId);
  return {
    type: of.selectTrackingType(state, postId),
    postId,
    upCount: of.selectRecommendedCount(state, postId) ?? 0,
    downCount: of.selectDisapprovedCount(state, postId) ?? 0,
    voted: yesOrNo(of.selectMyVote(state, postId)),
    closed: yesOrNo(of.selectIsVotingClosed(state, postId)),
    phoneVerified: yesOrNo(auth.selectors.selectIsPhoneVerified(state)),
    emailVerified: yesOrNo(auth.selectors.selectIsEmailVerified(state)),
    ...(itemId && { itemId }),
    ...(posterGender && { posterGender }),
    ...(of.selectIsVideo(state, postId) && { reviewId: of.selectReviewId(state, postId) }),
  };
};

/** Tracks every post that a deck brings to the front. */
export const usePostLoadedTracking = (postId: string | undefined, access?: string) => {
  const getState = useGetState();
  const context = useRouteParams()?.context;
  const trackLoaded = useEvent((id: string) =>
    track(ACTION_NAMES.POST_LOADED, { feed: access ?? context, ...getProperties(getState(), id) }),
  );
  // The id is the only dependency, so a vote that changes the counts doesn't report the same post
  // again.
  useEffect(() => {
    if (postId) {
      trackLoaded(postId);
    }
  }, [postId]);
};
