import type { PostId, PostRecord } from './post';

export type VoteKind = 'recommended' | 'disapproved' | 'skipped';

export type VotesBody = Record<VoteKind, PostId[]>;

/** `creditAdded`: dollars that these votes earned. */
export type VotesAnswer = { posts: PostRecord[]; creditAdded?: number };

/** Each vote up to the customer's `votes`-th earns `credits` dollars. */
export type VotePolicyTier = { votes: number; credits: number; visibleVotes?: number };

export type VotePolicyAnswer = { data: VotePolicyTier[] };
