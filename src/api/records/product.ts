import type { Keyed, SearchInsights } from './common';
import type { PostSample } from './post';
import type { UserRecord } from './user';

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
