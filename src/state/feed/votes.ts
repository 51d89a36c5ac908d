import type { VoteKind } from '@/api/records/posts';
import { ACTION_NAMES } from '@/platform/analytics/events';

/** Right keeps the item, left returns it, top moves on without a vote: a skip. */
export const SWIPE_DIRECTIONS = { RIGHT: 'right', LEFT: 'left', TOP: 'top' } as const;
export type SwipeDirection = (typeof SWIPE_DIRECTIONS)[keyof typeof SWIPE_DIRECTIONS];

const VOTES_TYPES = {
  RECOMMENDED: 'recommended',
  DISAPPROVED: 'disapproved',
  SKIPPED: 'skipped',
} as const satisfies Record<string, VoteKind>;

export const VOTE_TYPE: Readonly<Record<SwipeDirection, VoteKind>> = {
  right: VOTES_TYPES.RECOMMENDED,
  left: VOTES_TYPES.DISAPPROVED,
  top: VOTES_TYPES.SKIPPED,
};

export const VOTE_DIRECTION = { recommended: 'right', disapproved: 'left' } as const;

/** The analytics event of a vote. A skip has none. */
export const VOTE_ACTION: Readonly<Partial<Record<VoteKind, string>>> = {
  recommended: ACTION_NAMES.UPVOTED,
  disapproved: ACTION_NAMES.DOWNVOTED,
};

export type VoteInteraction = 'tap' | 'swipe';

export type VotePayload = {
  id: string;
  /** The deck that the vote was cast in. A vote without one is not tracked. */
  access: string | undefined;
  direction: SwipeDirection;
  /** A skip has none. */
  interaction?: VoteInteraction;
  /** The Feed's position at that moment, whichever deck casts the vote. */
  feedPosition: number;
};
