import { useEffect, useRef } from 'react';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { FEED_TYPES, LOAD_MORE_THRESHOLD } from '@/state/feed/constants';
import { feed } from '@/state/feed/feed';
import { swiper } from '@/state/feed/swiper';
import { votesQueue } from '@/state/feed/votesQueue';
import type { AppState } from '@/state/kit';
import { selectIntroTemplate } from './useIntroTemplate';

const { selectItemsLength, selectLastItemId } = feed.selectors;
const { selectPosition } = swiper.selectors;

const selectIsReady = (state: AppState) => {
  const length = selectItemsLength(state);
  return (
    !feed.selectors.selectIsLoading(state) &&
    length > 0 &&
    length - selectPosition(state) <= LOAD_MORE_THRESHOLD
  );
};

/** What the customer has yet to see, or has voted on without the server knowing. */
const getExcludeIds = (state: AppState) => {
  const unvoted = feed.selectors.selectUnvotedItems(state);
  return auth.selectors.selectIsAuthenticated(state)
    ? [...votesQueue.selectors.selectDelayedVotesItems(state), ...unvoted]
    : [...unvoted];
};

const makeRequest = (state: AppState) => ({
  preference: { sex: auth.selectors.selectFeedPreference(state) },
  access: FEED_TYPES.PUBLIC,
  excludeIds: getExcludeIds(state),
  ...(auth.selectors.selectIsAuthenticated(state) && {
    newer: feed.selectors.selectNewer(state),
    older: feed.selectors.selectOlder(state),
  }),
  templateHash: selectIntroTemplate(state),
  nextPageParams: feed.selectors.selectNextPageParams(state),
});

/** Asks for more posts as the customer nears the end of the feed. */
export const useFetchMoreFeed = () => {
  const getState = useGetState();
  const fetchMore = useAction(feed.creators.fetchMore);
  const isReady = useAppSelector(selectIsReady);
  const position = useAppSelector(selectPosition);
  const asked = useRef('');
  useEffect(() => {
    const state = getState();
    // The feed has no mark of its end. A request that failed or brought nothing is not repeated
    // until the customer moves on.
    const place = `${position} ${selectItemsLength(state)} ${selectLastItemId(state)}`;
    if (isReady && asked.current !== place) {
      asked.current = place;
      fetchMore({ data: makeRequest(state) });
    }
  }, [isReady, position]);
};
