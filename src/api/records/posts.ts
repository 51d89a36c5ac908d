import { anything, flag, listOrEmpty, needed, number, record, text, type ValueOf } from '../shape';
import { post, type postSample } from './content';

export type PostId = string;

/** A look, a review or a live show, as the server sends it. */
export type PostRecord = ValueOf<typeof post>;

/** The short form that products and brands carry. */
export type PostSample = ValueOf<typeof postSample>;

export type PostsAnswer = { data: PostRecord[] };

export type FeedPreference = 'for-men' | 'for-women';

export type FeedBody = {
  access: string;
  preference?: { sex: FeedPreference | null };
  excludeIds?: PostId[];
  includeIds?: PostId[];
  newer?: unknown;
  older?: unknown;
  postHash?: string | null;
  authHash?: string | null;
  userHash?: string | null;
};

export const feedAnswer = record({
  data: listOrEmpty(post),
  isLast: flag,
  id: text,
  /** Cursors: they go back as `newer` and `older` when more is asked for. */
  newest: anything,
  oldest: anything,
  /** The curated feed that the page belongs to. */
  templateHash: text,
  nextPageParams: text,
  /** The version is only handed back, as it came: a text or a number. */
  meta: record({ kind: text, version: anything }),
});
export type FeedAnswer = ValueOf<typeof feedAnswer>;

export const relatedPosts = record({ data: listOrEmpty(post), isLast: flag, nextPage: number });

export const postList = record({ posts: listOrEmpty(post) });
export type ReviewAnswer = { data: { id: string } & ValueOf<typeof postList> };

export type VideoView = {
  id: PostId;
  /** Percent of the video. */
  progress: number;
  progressInSec: number;
  /** When this stretch of watching began, in milliseconds. */
  viewTimestamp: number;
};

/** A place in the app that led the customer to what is shown. */
export type SourceFrame = {
  sourceType: string;
  sourceId?: string;
  sourceMeta?: { kind?: string | null; version?: unknown };
};

/** One post's views as its page sends them, or all stored views together. */
export type VideoViewsBody =
  | (VideoView & { sources: SourceFrame[] })[]
  | { views: (VideoView & { sources?: SourceFrame[] })[] };

/** A kept item, and where it stands on a photo, in percent of its width and height. */
export type PhotoTag = { x: number; y: number; item: string };

export type VoteKind = 'recommended' | 'disapproved' | 'skipped';

export type VotesBody = Record<VoteKind, PostId[]>;

export const votesAnswer = record({
  posts: listOrEmpty(post),
  /** Dollars that these votes earned. */
  creditAdded: number,
});
export type VotesAnswer = ValueOf<typeof votesAnswer>;

/** Each vote up to the customer's `votes`-th earns `credits` dollars. */
export const votePolicyTier = record({
  votes: needed(number),
  credits: needed(number),
  visibleVotes: number,
});
export type VotePolicyTier = ValueOf<typeof votePolicyTier>;
export type VotePolicyAnswer = { data: VotePolicyTier[] };
