import type { Slice } from '../kit';
import { feed } from './feed';
import { feedbackVotes } from './feedbackVotes';
import { feedTemplate } from './feedTemplate';
import { guestVotes } from './guestVotes';
import { votes } from './postVotes';
import { swiper } from './swiper';
import { video } from './video';
import { vote } from './vote';
import { votePolicy } from './votePolicy';
import { votePosts } from './votePosts';
import { votesQueue } from './votesQueue';

export const feedSlices: readonly Slice[] = [
  feed,
  feedbackVotes,
  feedTemplate,
  guestVotes,
  swiper,
  video,
  vote,
  votePolicy,
  votePosts,
  votes,
  votesQueue,
];
