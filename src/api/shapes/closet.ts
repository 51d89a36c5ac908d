/*
 * Fits the lines of the closet, the guest's closet and past orders. Closet lines nest a product
 * and are worth nothing without it, while an order line carries the product's fields itself.
 */
import type { ClosetItemRecord, GuestClosetItemRecord } from '../records/cart';
import type { Page } from '../records/common';
import type { OrderItemRecord } from '../records/order';
import { product } from './content';
import {
  anything,
  count,
  flag,
  listOrEmpty,
  needed,
  nullable,
  number,
  record,
  table,
  text,
} from './shape';

export const closetItem = record<ClosetItemRecord>({ item: needed(product), quantity: number });

export const guestClosetItem = record<GuestClosetItemRecord>({
  closetItemId: needed(text),
  item: needed(product),
});

/**
 * With no needed field, a line survives even without an id. `quantity` and `maxItemQuantity` go
 * through `count`, for numbers that a view turns into single things; the field named `count` is a
 * plain number.
 */
export const orderItem = record<OrderItemRecord>({
  id: text,
  _id: text,
  itemId: text,
  size: text,
  image: text,
  imageUrl: text,
  blurHash: text,
  description: text,
  volumeUnit: text,
  sizelessSku: text,
  color: text,
  brand: text,
  brandName: text,
  itemBrand: text,
  postId: text,
  videoPostId: text,
  productItemId: nullable(text),
  maxItemQuantity: count,
  quantity: count,
  price: number,
  stock: number,
  volumeValue: number,
  count: number,
  likes: number,
  dislikes: number,
  likesPercentage: number,
  videoCount: number,
  videoLikes: number,
  videoDislikes: number,
  videoLikesPercentage: number,
  keptQuantity: nullable(number),
  specialPrice: nullable(number),
  special_price: nullable(number),
  wish: flag,
});

/**
 * `data` is a list even when the server sends none, so a screen can go through it unchecked. The
 * values in `pagination` are taken as they come.
 */
export const keptItemsPage = record<Page<OrderItemRecord> & { pagination?: object }>({
  data: listOrEmpty(orderItem),
  isLast: flag,
  pagination: table(anything),
});
