import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { swiper } from '@/state/feed/swiper';
import { vote } from '@/state/feed/vote';
import type { VotePayload } from '@/state/feed/votes';
import type { Action, AppState } from '@/state/kit';
import { useSkipEffect } from './useSkipEffect';

type Deck = {
  /** Names the deck in the vote’s tracking event. Without it none is sent. */
  access?: string;
  /** The post now shown. */
  postId: string | undefined;
  /** The deck's current page. */
  position: number;
};

export type DeckVote = Pick<VotePayload, 'direction' | 'id' | 'interaction'>;

/** Casts a deck's votes, and records its skips. */
export const useOnVote = ({ access, postId, position }: Deck) => {
  const store = useStore<AppState, Action>();
  const feedPosition = useAppSelector(swiper.selectors.selectPosition);
  useSkipEffect({ postId, access, feedPosition, position });
  return useEvent(({ direction, id, interaction }: DeckVote) => {
    store.dispatch(
      vote.creators.vote({
        id,
        direction,
        interaction,
        access,
        feedPosition,
      }),
    );
  });
};
