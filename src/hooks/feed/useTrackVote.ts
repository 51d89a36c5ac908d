import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { BOOL_MAPPING, PLATFORM } from '@/platform/analytics/eventValues';
import { identify, track } from '@/platform/analytics/track';
import { captureException } from '@/platform/errorReporting/report';
import { auth } from '@/state/account/auth';
import { video } from '@/state/feed/video';
import type { VoteInteraction } from '@/state/feed/votes';
import type { Action, AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';

export type TrackedVote = {
  postId: string;
  /** The deck that the vote was cast in. */
  feed: string;
  actionName: string;
  interaction: VoteInteraction;
  /** Cents. */
  creditsEarned: number;
};

const toYesOrNo = (flag: unknown) => BOOL_MAPPING[flag ? 'true' : 'false'];

const getProperties = (
  state: AppState,
  { postId, feed, interaction, creditsEarned }: TrackedVote,
) => {
  const posts = post.selectors;
  const isVideo = posts.selectIsVideo(state, postId);
  return {
    feed,
    type: posts.selectTrackingType(state, postId),
    postId,
    itemId: posts.selectProduct(state, postId),
    posterGender: user.selectors.selectGender(state, posts.selectUser(state, postId)),
    interaction,
    creditsEarned,
    platform: PLATFORM.MOBILE,
    phoneVerified: toYesOrNo(auth.selectors.selectIsPhoneVerified(state)),
    emailVerified: toYesOrNo(auth.selectors.selectIsEmailVerified(state)),
    ...(isVideo && {
      reviewId: posts.selectReviewId(state, postId),
      progressPercentage: video.selectors.selectPercentageProgress(state, postId),
    }),
  };
};

/** Tracks a vote, as it stands when it is called. */
export const useTrackVote = () => {
  const store = useStore<AppState, Action>();
  return useCallback(
    async (vote: TrackedVote) => {
      const state = store.getState();
      const properties = getProperties(state, vote);
      try {
        await identify(auth.selectors.selectTrackId(state), auth.selectors.selectEmail(state), {
          lastVote: new Date().toString(),
        });
      } catch (error) {
        captureException(error);
      }
      track(vote.actionName, properties);
    },
    [store],
  );
};
