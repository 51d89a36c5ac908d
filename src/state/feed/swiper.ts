import { type Action, actionType, createLocalSlice } from '../kit';
import { vote } from './vote';
import { SWIPE_DIRECTIONS, type VotePayload } from './votes';

/** Where the Feed stands, and how much the customer did since the app started. */
export const swiper = createLocalSlice('swiper', {
  initialState: {
    /** Votes to keep, and skips. */
    swipes: 0,
    /** Moves of the Feed to a page other than the first. */
    interactions: 0,
    publicPosition: 0,
    feedStartLoaderPublic: false,
  },
  dontResetOnLogoutSuccess: true,
  actions: {
    setPosition: ({ interactions }, publicPosition: number) => ({
      publicPosition,
      interactions: publicPosition === 0 ? interactions : interactions + 1,
    }),
  },
  reactions: {
    [vote.types.VOTE]: ({ swipes }, { payload }: Action<VotePayload>) =>
      payload?.direction === SWIPE_DIRECTIONS.LEFT ? undefined : { swipes: swipes + 1 },
    [actionType('feed', 'fetch')]: () => ({ feedStartLoaderPublic: true }),
    // A fresh feed starts at its first post.
    [actionType('feed', 'setData')]: () => ({ publicPosition: 0, feedStartLoaderPublic: false }),
    [actionType('feed', 'setError')]: () => ({ feedStartLoaderPublic: false }),
  },
  selectors: {
    selectPosition: ({ publicPosition }) => publicPosition,
    selectSwipesCount: ({ swipes }) => swipes,
    selectInteractionsCount: ({ interactions }) => interactions,
    selectFeedFullScreenLoader: ({ feedStartLoaderPublic }) => feedStartLoaderPublic,
  },
});
