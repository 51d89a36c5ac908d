import { useAppSelector } from '@/hooks/core/store';
import { guestVotes } from '@/state/feed/guestVotes';
import { swiper } from '@/state/feed/swiper';
import { votePosts } from '@/state/feed/votePosts';
import type { AppState } from '@/state/kit';
import { BlockingLoader } from '@/ui/BlockingLoader/BlockingLoader';

/** A guest has just signed in, and the votes from before are on their way. */
const selectIsHandingOver = (state: AppState) =>
  guestVotes.selectors.selectVotesCount(state) > 0 &&
  votePosts.selectors.selectLoading(state) === true;

/** Covers the deck while a fresh feed comes. */
export function FeedLoader() {
  const isFetching = useAppSelector(swiper.selectors.selectFeedFullScreenLoader);
  const isHandingOver = useAppSelector(selectIsHandingOver);
  return <BlockingLoader isVisible={isFetching || isHandingOver} />;
}
