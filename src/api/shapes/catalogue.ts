/*
 * Fits brand, product and waiting-list answers to their records, with posts and products shaped by
 * the pieces from `content`. The answers differ in how they take a missing part: a brand may be
 * absent, a product may not, and sizes fall back to an empty list.
 */
import type { BrandRecord } from '../records/brand';
import type { ProductSizelessRecord, ProductSizeRecord } from '../records/product';
import { searchInsights } from './common';
import { post, productSize, productSizeless } from './content';
import {
  flag,
  keyed,
  later,
  list,
  listOrEmpty,
  needed,
  number,
  oneOf,
  record,
  type Shape,
  text,
} from './shape';

const feedback = record<{ summary?: string; reviewsNo?: number; rate?: number }>({
  summary: text,
  reviewsNo: number,
  rate: number,
});

/**
 * `similarBrands` holds brands again, so `later` puts off reading `brand` until an answer is
 * fitted; read at once, the constant would not be set yet and would throw. The written-out type is
 * needed for the same circle. In `gender`, a word other than the two is left out: ['male', 'kids']
 * becomes ['male'].
 */
export const brand: Shape<BrandRecord> = keyed({
  name: text,
  description: text,
  backgroundUrl: text,
  logoUrl: text,
  blurHash: text,
  shareLink: text,
  categoryWithMostItems: text,
  foundedInYear: text,
  countryOfOrigin: text,
  websiteUrl: text,
  instagramUrl: text,
  itemsNo: number,
  productsNumber: number,
  seenCount: number,
  views: number,
  followers: number,
  voted: number,
  voteResult: number,
  isFollowing: flag,
  active: flag,
  isCompleted: flag,
  categories: list(text),
  gender: list(oneOf('male', 'female')),
  similarBrands: list(later(() => brand)),
  samplePosts: list(post),
  creators: list(record({ creatorId: needed(text), firstName: text, avatar: text })),
  tags: list(record({ label: needed(text), icon: text, active: flag })),
  feedbackAggregation: record({ quality: feedback, price: feedback, size: feedback }),
  searchInsights,
});

export const brandAnswer = record<{ brand?: BrandRecord }>({ brand });

export const productAnswer = record<{ product: ProductSizelessRecord }>({
  product: needed(productSizeless),
});

export const waitListAnswer = record<{ sizes: ProductSizeRecord[] }>({
  sizes: listOrEmpty(productSize),
});
