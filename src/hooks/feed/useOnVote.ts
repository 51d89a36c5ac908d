import { useOnChange } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { FEED_ACCESS_KEYS } from '@/platform/analytics/eventValues';
import { swiper } from '@/state/feed/swiper';
import { vote } from '@/state/feed/vote';
import { SWIPE_DIRECTIONS, type VotePayload } from '@/state/feed/votes';

type Deck = {
  /** Names the deck in the vote's tracking event. Without it none is sent. */
  access?: string;
  /** The post now shown. */
  postId: string | undefined;
  /** The deck's current page. */
  position: number;
};

export type DeckVote = Pick<VotePayload, 'direction' | 'id' | 'interaction'>;

/** Casts a deck's votes. A post that the customer leaves without a vote is recorded as skipped. */
export const useOnVote = ({ access, postId, position }: Deck) => {
  const getState = useGetState();
  const cast = useAction(vote.creators.vote);
  const feedPosition = useAppSelector(swiper.selectors.selectPosition);
  useOnChange(postId, previous => {
    if (
      previous &&
      // A deck that empties, as at sign-out, was not scrolled.
      postId &&
      previous !== vote.selectors.selectId(getState()) &&
      access !== FEED_ACCESS_KEYS.myProfile &&
      position !== 0
    ) {
      cast({ access, id: previous, direction: SWIPE_DIRECTIONS.TOP, feedPosition });
    }
  });
  return useEvent(({ direction, id, interaction }: DeckVote) =>
    cast({ id, direction, interaction, access, feedPosition }),
  );
};
