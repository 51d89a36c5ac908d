import type { SwipeDirection } from '@/state/feed/votes';

/** A vote on a page of the deck, and how it was cast. */
export type Swipe = { direction: SwipeDirection; id: string; interaction: 'tap' | 'swipe' };
