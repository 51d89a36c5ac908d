import { anything, flag, listOrEmpty, needed, number, record, text } from '../shape';
import type { ProductRecord, ProductSizelessRecord } from './catalogue';
import type { Keyed, Page, ScaledAmount, SearchInsights } from './common';
import { post } from './content';
import type { LiveShowFields } from './live';
import type { UserRecord } from './social';

export type PostId = string;

type VideoRecord = {
  /** The HLS playlist. */
  hls?: string;
  /** A still frame. */
  thumbUrl?: string;
  /** A short animated preview; the address has no file extension. */
  previewUrl?: string;
  /** False when the video has no sound. */
  audioChannel?: boolean;
};

type LookFields = {
  /** "live" for a live show; a look has any other value, or none. */
  type?: string;
  mediaType?: 'video' | 'image';
  image?: string;
  blurHash?: string;
  video?: VideoRecord;
  previewUrl?: string;
  tinyPreviewUrl?: string;
  /** "transcoding" while the server still works on an uploaded video. */
  externalMediaStatus?: string;
  user?: UserRecord;
  /** The author, where the record carries no `user`. */
  userId?: string;
  item?: ProductRecord;
  sizelessSku?: string | ProductSizelessRecord;
  product?: { inStock?: boolean };
  /** Where the product's tag stands on the picture, in percent of its width and height. */
  tag?: { x: number; y: number };
  recommendedCount?: number;
  disapprovedCount?: number;
  /** How many customers voted. */
  voted?: number;
  myVote?: Exclude<VoteKind, 'skipped'> | null;
  /** Percent. */
  voteResult?: number;
  /** A post that has this list, even an empty one, is complete. */
  votedUsersSamples?: UserRecord[] | null;
  /** Voting stays open after `expiresAt`. */
  extended?: boolean;
  expiresAt?: string;
  createdAt?: string;
  views?: number;
  /** The customer's series of video posts, one for each item of a box. */
  reviewId?: string;
  review?: { size?: number; postIndex?: number };
  /** Ends in a two-character kind and the post's hash of eight characters. */
  shareLink?: string;
  shareMessage?: string;
  commentsEnabled?: boolean;
  commentsCount?: number;
  gender?: string;
  earnings?: Partial<ScaledAmount>;
  description?: string;
  postsSample?: PostSample[];
  searchInsights?: SearchInsights;
};

/** A look, a review or a live show, as the server sends it. */
export type PostRecord = Keyed & LookFields & LiveShowFields;

/** The short form that products and brands carry. */
export type PostSample = { id: PostId } & LookFields;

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

export type FeedAnswer = Page<PostRecord> & {
  id?: string;
  /** Cursors: they go back as `newer` and `older` when more is asked for. */
  newest?: unknown;
  oldest?: unknown;
  /** The curated feed that the page belongs to. */
  templateHash?: string;
  nextPageParams?: string;
  /** The version is only handed back, as it came: a text or a number. */
  meta?: { kind?: string; version?: unknown };
};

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

export type ReviewAnswer = { data: { posts: PostRecord[]; [field: string]: unknown } };

/** A kept item, and where it stands on a photo, in percent of its width and height. */
export type PhotoTag = { x: number; y: number; item: string };

export type VoteKind = 'recommended' | 'disapproved' | 'skipped';

export type VotesBody = Record<VoteKind, PostId[]>;

/** `creditAdded`: dollars that these votes earned. */
export type VotesAnswer = { posts: PostRecord[]; creditAdded?: number };

/** Each vote up to the customer's `votes`-th earns `credits` dollars. */
export type VotePolicyTier = { votes: number; credits: number; visibleVotes?: number };

export type VotePolicyAnswer = { data: VotePolicyTier[] };

export const feedAnswer = record<FeedAnswer>({
  data: listOrEmpty(post),
  isLast: flag,
  id: text,
  templateHash: text,
  nextPageParams: text,
  newest: anything,
  oldest: anything,
  meta: record({ kind: text, version: anything }),
});

export const relatedPosts = record<Page<PostRecord> & { nextPage?: number }>({
  data: listOrEmpty(post),
  isLast: flag,
  nextPage: number,
});

export const postList = record<{ posts: PostRecord[] }>({ posts: listOrEmpty(post) });

export const votesAnswer = record<VotesAnswer>({ posts: listOrEmpty(post), creditAdded: number });

export const votePolicyTier = record<VotePolicyTier>({
  votes: needed(number),
  credits: needed(number),
  visibleVotes: number,
});
