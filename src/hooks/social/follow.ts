import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { useGetState, useSelectorFor } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import { followUser, unfollowUser } from '@/state/social/followUser';
import { user } from '@/state/social/user';
import { useTrackFollowed } from './trackFollowed';

/** Has a request that found no network sent again once there is one. */
const META = { retry: true };

const toRequest = (userId: string, state: AppState) => ({
  data: { userId, myUserId: auth.selectors.selectUserId(state) },
});

/** Follows a person, or asks somebody private for it. `context`: where the customer does so. */
export const useUserFollow = ({ userId, context }: { userId: string; context?: string }) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const trackFollow = useTrackFollowed({ posterId: userId, context });
  const of = user.selectors;
  return {
    isMe: useSelectorFor(auth.selectors.selectIsMe, userId),
    requestId: useSelectorFor(of.selectRequestId, userId),
    isFollowing: useSelectorFor(of.selectIsFollowing, userId),
    /** The profile is on its way, and may say that the customer follows already. */
    disabled: useSelectorFor(of.selectItemLoading, userId) === true,
    follow: useCallback(() => {
      // First, so that it counts the followers before this one.
      trackFollow();
      dispatch(followUser.creators.fetch(toRequest(userId, getState()), META));
    }, [userId, trackFollow, getState, dispatch]),
  };
};

/** Ends a follow, or takes the request for one back. */
export const useUserUnfollow = ({ userId }: { userId: string }) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  return {
    requestId: useSelectorFor(user.selectors.selectRequestId, userId),
    unfollow: useCallback(() => {
      dispatch(unfollowUser.creators.fetch(toRequest(userId, getState()), META));
    }, [userId, getState, dispatch]),
  };
};
