import {
  anything,
  flag,
  list,
  listOrEmpty,
  needed,
  number,
  record,
  table,
  text,
  type ValueOf,
} from '../shape';
import type { ProductSizeId } from './catalogue';
import { product } from './content';
import { orderItem } from './orders';
import type { FeedPreference, SourceFrame } from './posts';

/** A line of the cart, of the wish list or of someone's closet. */
export const closetItem = record({ item: needed(product), quantity: number });
export type ClosetItemRecord = ValueOf<typeof closetItem>;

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

const guestClosetItem = record({ closetItemId: needed(text), item: needed(product) });
export type GuestClosetItemRecord = ValueOf<typeof guestClosetItem>;
/** What it lacks leaves the guest's cart, so an answer without a list tells nothing. */
export const guestCloset = record({ data: needed(list(guestClosetItem)) });

export const keptItemsPage = record({
  data: listOrEmpty(orderItem),
  isLast: flag,
  /** Only handed back to ask for the next page. */
  pagination: table(anything),
});
