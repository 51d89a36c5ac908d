export const SWIPE_DIRECTIONS = { RIGHT: 'right', LEFT: 'left', TOP: 'top' } as const;
export type SwipeDirection = (typeof SWIPE_DIRECTIONS)[keyof typeof SWIPE_DIRECTIONS];

export const VOTES_TYPES = {
  RECOMMENDED: 'recommended',
  DISAPPROVED: 'disapproved',
  SKIPPED: 'skipped',
} as const;
export type VoteType = (typeof VOTES_TYPES)[keyof typeof VOTES_TYPES];

export const VOTE_TYPE: Readonly<Record<SwipeDirection, VoteType>> = {
  right: 'recommended',
  left: 'disapproved',
  top: 'skipped',
};

export type VotePayload = {
  id: string;
  /** The deck that the vote was cast in. */
  access: string;
  direction: SwipeDirection;
  interaction?: 'tap' | 'swipe';
  /** The Feed's position at that moment, whichever deck casts the vote. */
  feedPosition: number;
};
