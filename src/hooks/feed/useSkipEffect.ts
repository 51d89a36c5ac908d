import { useStore } from 'react-redux';
import { useOnChange } from '@/hooks/core/lifecycle';
import { FEED_ACCESS_KEYS } from '@/platform/analytics/eventValues';
import { vote } from '@/state/feed/vote';
import { SWIPE_DIRECTIONS } from '@/state/feed/votes';
import type { Action, AppState } from '@/state/kit';

type Deck = {
  postId: string | undefined;
  access: string | undefined;
  feedPosition: number;
  position: number;
};

/** Records a skip when the customer moves on to another post without a vote on the last one. */
export const useSkipEffect = ({ postId, access, feedPosition, position }: Deck) => {
  const store = useStore<AppState, Action>();
  useOnChange(postId, previous => {
    if (
      previous &&
      // A deck that empties, as at sign-out, was not scrolled.
      postId &&
      previous !== vote.selectors.selectId(store.getState()) &&
      access !== FEED_ACCESS_KEYS.myProfile &&
      position !== 0
    ) {
      store.dispatch(
        vote.creators.vote({
          access,
          id: previous,
          direction: SWIPE_DIRECTIONS.TOP,
          feedPosition,
        }),
      );
    }
  });
};
