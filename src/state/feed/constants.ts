import type { FeedPreference } from '@/api/records/posts';
import type { Gender } from '@/api/records/social';

export const FEED_TYPES = { PUBLIC: 'public' } as const;

export const FEED_PREFERENCES = {
  forMen: 'for-men',
  forWomen: 'for-women',
} as const satisfies Record<string, FeedPreference>;

/** @public */
export const GENDER = { male: 'male', female: 'female' } as const satisfies Record<string, Gender>;

export const FEED_PREFERENCES_BY_GENDER: Readonly<Record<Gender, FeedPreference>> = {
  male: 'for-men',
  female: 'for-women',
};

/** The next page is asked for when this many posts are left. */
export const LOAD_MORE_THRESHOLD = 10;

/** The curated feed that greets a guest, by feed preference; "unisex" without one. */
export const TEMPLATE_HASH_BY_PREFERENCE = {
  'for-men': 'introFeedMen',
  'for-women': 'introFeedWomen',
  unisex: 'introFeedUnisex',
} as const satisfies Record<FeedPreference | 'unisex', string>;

export const INITIAL_TEMPLATE_NEXT_PAGE_PARAMS = 'page=1';

/** @public */
export const POST_HASH_KEY = 'postHash';

/** Pages that the deck keeps drawn behind and ahead of the current one. */
export const NUM_OF_PREV_ELEMENTS_TO_RENDER = 2;
export const NUM_OF_NEXT_ELEMENTS_TO_RENDER = 4;
/** Pictures load ahead in steps of this many posts. */
export const NUM_OF_ELEMENTS_OFFSET = 5;

/** Points a second: a drag released faster votes however short it was. */
export const maxSwipeVelocity = 1000;
/** Videos that load behind and ahead of the current one, and ahead on a fast network. */
export const VIDEO_POST_DISTANCE_TO_BUFFER = 1;
export const VIDEO_POST_DISTANCE_TO_BUFFER_HIGH_SPEED = 2;
/**
 * The deck's scroll state at rest.
 * @public
 */
export const IDLE_STATE = 'idle';
/** Milliseconds for which a deck counts as just mounted. */
export const RECENTLY_MOUNTED_TIMEOUT = 10_000;
