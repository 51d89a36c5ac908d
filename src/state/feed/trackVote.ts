import { BOOL_MAPPING, PLATFORM } from '@/platform/analytics/eventValues';
import { identify, track } from '@/platform/analytics/track';
import { captureException } from '@/platform/errorReporting/report';
import { auth } from '../account/auth';
import type { AppState } from '../kit';
import { post } from '../posts/post';
import { user } from '../social/user';
import { video } from './video';
import type { VoteInteraction } from './votes';

type TrackedVote = {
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
export const trackVote = async (state: AppState, vote: TrackedVote) => {
  const properties = getProperties(state, vote);
  try {
    await identify(auth.selectors.selectTrackId(state), auth.selectors.selectEmail(state), {
      lastVote: new Date().toString(),
    });
  } catch (error) {
    captureException(error);
  }
  track(vote.actionName, properties);
};
