import {
  flag,
  keyed,
  later,
  list,
  listOrEmpty,
  needed,
  number,
  oneOf,
  type RecordOf,
  record,
  type Shape,
  text,
  type ValueOf,
} from '../shape';
import { type Keyed, searchInsights } from './common';
import { post, type product, productSize, productSizeless } from './content';

export type ProductSizeId = string;
export type SizelessSku = string;

/** One size of a product: what a customer buys. */
export type ProductSizeRecord = ValueOf<typeof productSize>;

/** A product in one colour, across its sizes. */
export type ProductSizelessRecord = ValueOf<typeof productSizeless>;

/** A size and its product in one, as lists, posts and the cart carry them. */
export type ProductRecord = ValueOf<typeof product>;

export const productAnswer = record({ product: needed(productSizeless) });

export const waitListAnswer = record({ sizes: listOrEmpty(productSize) });

export type BrandId = string;

export type FeedbackTopic = 'quality' | 'price' | 'size';

const feedback = record({ summary: text, reviewsNo: number, rate: number });

const brandFields = {
  name: text,
  description: text,
  backgroundUrl: text,
  logoUrl: text,
  blurHash: text,
  /** The number of products on brand tiles; search results have `productsNumber`. */
  itemsNo: number,
  productsNumber: number,
  seenCount: number,
  views: number,
  followers: number,
  isFollowing: flag,
  /** A product's own link is this one, "/" and the product's id. */
  shareLink: text,
  /** The brand has a page when this and `isCompleted` are true. Lists leave them out. */
  active: flag,
  isCompleted: flag,
  categories: list(text),
  categoryWithMostItems: text,
  samplePosts: list(post),
  creators: list(record({ creatorId: needed(text), firstName: text, avatar: text })),
  gender: list(oneOf('male', 'female')),
  tags: list(record({ label: needed(text), icon: text, active: flag })),
  feedbackAggregation: record({
    quality: feedback,
    price: feedback,
    size: feedback,
  } satisfies Record<FeedbackTopic, unknown>),
  foundedInYear: text,
  countryOfOrigin: text,
  websiteUrl: text,
  instagramUrl: text,
  voted: number,
  /** The share of positive votes, in percent. */
  voteResult: number,
  searchInsights,
};

export type BrandRecord = Keyed & RecordOf<typeof brandFields> & { similarBrands?: BrandRecord[] };

export const brand: Shape<BrandRecord> = keyed({
  ...brandFields,
  similarBrands: list(later(() => brand)),
});

export const brandAnswer = record({ brand });
