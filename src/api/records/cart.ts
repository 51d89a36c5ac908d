import type { FeedPreference, SourceFrame } from './post';
import type { ProductRecord, ProductSizeId } from './product';

/** A line of the cart, of the wish list or of someone's closet. */
export type ClosetItemRecord = { item: ProductRecord; quantity?: number };

export type ClosetAnswer = { data: ClosetItemRecord[] };

/** What a guest put into the cart before signing in. */
export type GuestCartLine = {
  productItemId: ProductSizeId;
  quantity: number;
  source: SourceFrame[];
};

export type GuestClosetBody = {
  feedPreference?: FeedPreference | null;
  data: { itemId: ProductSizeId }[];
};

export type GuestClosetItemRecord = { closetItemId: string; item: ProductRecord };
