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
} from '../shape';
import { type Keyed, type SearchInsights, searchInsights } from './common';
import { post, productSize, productSizeless } from './content';
import type { PostRecord, PostSample } from './posts';
import type { Gender, UserRecord } from './social';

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

export type ProductSizeId = string;
export type SizelessSku = string;

type SizeFields = {
  sku?: string;
  size?: string;
  /** Exactly 0 means sold out; without it no figure came. */
  stock?: number;
  /** The most units that one order may hold: 5 without it. */
  maxQuantity?: number;
  /** List prices in dollars: `rrp` goes first. */
  rrp?: number;
  price?: number;
  /** Reduced prices: `specialPrice` goes first. */
  specialPrice?: number | null;
  special_price?: number | null;
  /** The signed-in customer's line of this size stands on the wish list, not in the cart. */
  wish?: boolean;
  quantity?: number;
  blurHash?: string;
  /** Pictures: `imageUrl` goes first. */
  image?: string;
  imageUrl?: string;
  description?: string;
  volumeValue?: number;
  volumeUnit?: string;
  requestedCount?: number;
  searchInsights?: SearchInsights;
  /** The customer's own video about the item. */
  videoPostId?: string;
};

type InfoFields = {
  tags?: string[];
  about?: string;
  hairType?: string[];
  skinType?: string[];
  coverage?: string;
  finish?: string;
  formulation?: string;
  keyBenefits?: string;
  skincareConcerns?: string;
  highlightedIngredients?: string;
  other?: string;
  material?: string;
  ingredients?: string;
  instructions?: string;
  hasProductInfo?: boolean;
};

type FamilyFields = InfoFields & {
  /** A colour's name; "Multi" for several. */
  color?: string;
  /** The brand: `itemBrand` and `brand` go before `brandId` and `brandName`. */
  itemBrand?: string;
  brandId?: string;
  brand?: string;
  brandName?: string;
  /** Every size. Only a whole record has it. */
  sizes?: ProductSizeRecord[];
  postsSample?: PostSample[];
  boughtUserSamples?: UserRecord[];
  /** How many customers bought it. */
  hasBoughtNo?: number;
  /** The same product in other colours. */
  relatedItems?: ProductSizelessRecord[];
  hasRelatedItems?: boolean;
};

/** One size of a product: what a customer buys. */
export type ProductSizeRecord = Keyed & SizeFields & { sizelessSku?: SizelessSku };

/** A product in one colour, across its sizes. */
export type ProductSizelessRecord = FamilyFields & {
  sizelessSku: SizelessSku;
  id?: string;
  /** The size that stands for the product. */
  item?: ProductSizeRecord;
  colorHex?: string;
};

/** A size and its product in one, as lists, posts and the cart carry them. */
export type ProductRecord = ProductSizeRecord & FamilyFields;

const feedback = record<{ summary?: string; reviewsNo?: number; rate?: number }>({
  summary: text,
  reviewsNo: number,
  rate: number,
});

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
