import type { Keyed, SearchInsights } from './common';
import type { PostRecord } from './post';
import type { Gender } from './user';

export type BrandId = string;

export type FeedbackTopic = 'quality' | 'price' | 'size';

export type BrandRecord = Keyed & {
  name?: string;
  description?: string;
  backgroundUrl?: string;
  logoUrl?: string;
  blurHash?: string;
  /** The number of products: brand tiles show the one, search results the other. */
  itemsNo?: number;
  productsNumber?: number;
  seenCount?: number;
  views?: number;
  followers?: number;
  isFollowing?: boolean;
  /** A product's own link is this one, "/" and the product's id. */
  shareLink?: string;
  /** The brand has a page when both are true. Lists leave them out. */
  active?: boolean;
  isCompleted?: boolean;
  categories?: string[];
  categoryWithMostItems?: string;
  similarBrands?: BrandRecord[];
  samplePosts?: PostRecord[];
  creators?: { creatorId: string; firstName?: string; avatar?: string }[];
  gender?: Gender[];
  tags?: { label: string; icon?: string; active?: boolean }[];
  feedbackAggregation?: Partial<
    Record<FeedbackTopic, { summary?: string; reviewsNo?: number; rate?: number }>
  >;
  foundedInYear?: string;
  countryOfOrigin?: string;
  websiteUrl?: string;
  instagramUrl?: string;
  voted?: number;
  /** The share of positive votes, in percent. */
  voteResult?: number;
  searchInsights?: SearchInsights;
};
