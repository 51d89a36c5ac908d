import { anything, flag, listOrEmpty, needed, number, record, table, text } from '../shape';
import type { ProductRecord, ProductSizeId } from './catalogue';
import type { Page } from './common';
import { product } from './content';
import { type OrderItemRecord, orderItem } from './orders';
import type { FeedPreference, SourceFrame } from './posts';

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

export const closetItem = record<ClosetItemRecord>({ item: needed(product), quantity: number });

export const guestClosetItem = record<GuestClosetItemRecord>({
  closetItemId: needed(text),
  item: needed(product),
});

export const keptItemsPage = record<Page<OrderItemRecord> & { pagination?: object }>({
  data: listOrEmpty(orderItem),
  isLast: flag,
  pagination: table(anything),
});
