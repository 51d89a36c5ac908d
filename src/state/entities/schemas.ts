import type { AuthUserRecord } from '@/api/records/account';
import type { CollectionRecord, ColorRecord } from '@/api/records/discover';
import type { LiveGroupRecord } from '@/api/records/live';
import type { OrderItemRecord } from '@/api/records/orders';
import { type Fields, isRecord } from '@/utils/equality';
import type { Schema } from '../kit';
import type { Layout, Union } from '../kit/normalize';
import {
  ORDER_ITEM_SIZE_KEYS,
  ORDER_ITEM_SIZELESS_KEYS,
  pick,
  SIZE_KEYS,
  SIZELESS_KEYS,
} from './productFields';
import type {
  Brand,
  ClosetItem,
  Comment,
  CustomBox,
  FollowRequest,
  Order,
  Post,
  ProductSize,
  ProductSizeless,
  User,
} from './records';

export const userSchema: Schema<User> = {
  kind: 'user',
  nested: () => ({ posts: [postSchema] }),
};

/** Splits the product that a record carries in `item` into the size and what all sizes share. */
const splitItem = (raw: Fields) =>
  isRecord(raw.item)
    ? { ...raw, item: pick(raw.item, SIZE_KEYS), sizelessSku: pick(raw.item, SIZELESS_KEYS) }
    : raw;

export const postSchema: Schema<Post> = {
  kind: 'post',
  process: splitItem,
  // The product goes first: its size takes the key of it from the post.
  nested: () => ({
    sizelessSku: productSizelessSchema,
    item: productSizeSchema,
    user: userSchema,
    postsSample: [postSampleSchema],
    votedUsersSamples: [userSchema],
  }),
};

/** Live shows are kept among the posts. */
export const liveSchema = postSchema;

/** The short form of a post, which lands in the same record as the whole one. */
const postSampleSchema: Schema<Post> = {
  kind: 'post',
  getId: ({ id }) => id,
  nested: () => ({ user: userSchema }),
};

export const productSizeSchema: Schema<ProductSize> = {
  kind: 'productSize',
  process: (raw, parent) =>
    !raw.sizelessSku && typeof parent?.sizelessSku === 'string'
      ? { ...raw, sizelessSku: parent.sizelessSku }
      : raw,
};

/** A flat product: one record with the fields of a size and of its product. */
export const productSchema: Schema<ProductSize> = {
  kind: 'productSize',
  process: raw => ({
    ...pick(raw, SIZE_KEYS),
    sizelessSku: { item: raw._id || raw.id, ...pick(raw, SIZELESS_KEYS) },
  }),
  nested: () => ({ sizelessSku: productSizelessSchema }),
};

export const productSizelessSchema: Schema<ProductSizeless> = {
  kind: 'productSizeless',
  getId: ({ sizelessSku }) => sizelessSku,
  nested: () => ({
    item: productSizeSchema,
    sizes: [productSizeSchema],
    postsSample: [postSampleSchema],
    boughtUserSamples: [userSchema],
    relatedItems: [productSizelessSchema],
  }),
};

/** A line of the cart or the wish list: known by the size in it. */
export const closetItemSchema: Schema<ClosetItem> = {
  kind: 'closetItem',
  getId: ({ item }) => (isRecord(item) ? (item.id ?? item._id) : item),
  process: splitItem,
  nested: () => ({ item: productSizeSchema, sizelessSku: productSizelessSchema }),
};

/** An item of an order, which carries the fields of its product itself. */
export const closetItemOrderSchema: Schema<ClosetItem> = {
  kind: 'closetItem',
  getId: ({ id, itemId, _id }) => id || itemId || _id,
  process: raw => ({
    ...raw,
    productId: {
      ...(raw.maxItemQuantity !== undefined && { maxQuantity: raw.maxItemQuantity }),
      ...pick(raw, ORDER_ITEM_SIZE_KEYS),
      id: raw.productItemId ?? raw.itemId,
    },
    sizelessSku: pick(raw, ORDER_ITEM_SIZELESS_KEYS),
  }),
  nested: () => ({ productId: productSizeSchema, sizelessSku: productSizelessSchema }),
};

export const guestClosetItemSchema: Schema<{ closetItemId: string; item: string }> = {
  kind: 'guestClosetItem',
  getId: ({ closetItemId }) => closetItemId,
  nested: () => ({ item: productSchema }),
};

export const followRequestSchema: Schema<FollowRequest> = {
  kind: 'followRequest',
  nested: () => ({ from: userSchema }),
};

export const brandSchema: Schema<Brand> = {
  kind: 'brand',
  nested: () => ({ samplePosts: [postSchema], similarBrands: [brandSchema] }),
};

export const customBoxSchema: Schema<CustomBox> = {
  kind: 'customBox',
  nested: () => ({
    items: [productSchema],
    sampleCustomers: [userSchema],
    user: userSchema,
    posts: [postSchema],
  }),
};

/** There is one signed-in customer. */
export const authUserSchema: Schema<AuthUserRecord> = { kind: 'authUser', getId: () => 'user' };
export const OWN_RECORD = 'authUser/user' as const;

/**
 * Adds what the customer kept and returned. An item without `keptQuantity` is neither yet; with null
 * it goes back. An order that comes without its items leaves the stored lists as they are.
 */
const completeOrder = (raw: Fields) => {
  if (!Array.isArray(raw.items)) {
    return raw;
  }
  const items: OrderItemRecord[] = raw.items.filter(isRecord);
  const getIds = (isWanted: (quantity: number, kept: number) => boolean) =>
    items.flatMap(({ id, itemId, _id, quantity = 1, keptQuantity }) =>
      keptQuantity !== undefined && isWanted(quantity, keptQuantity ?? 0)
        ? id || itemId || _id || []
        : [],
    );
  return {
    ...raw,
    items,
    keptItems: getIds((_, kept) => kept > 0),
    returnedItems: getIds((quantity, kept) => quantity > kept),
    products: items.flatMap(({ itemId }) => itemId ?? []),
  };
};

export const orderSchema: Schema<Order> = {
  kind: 'order',
  process: completeOrder,
  nested: () => ({ items: [closetItemOrderSchema] }),
};

export const commentSchema: Schema<Comment> = {
  kind: 'comment',
  nested: () => ({ topReplies: [commentSchema] }),
};

export const colorSchema: Schema<ColorRecord> = { kind: 'color', getId: ({ name }) => name };
export const collectionSchema: Schema<CollectionRecord> = { kind: 'collection' };
export const liveGroupSchema: Schema<LiveGroupRecord> = { kind: 'liveGroup' };

const SLIDER_LAYOUTS: Readonly<Record<string, Layout>> = {
  post: { data: [postSchema] },
  review: { data: [postSchema] },
  liveShoppingShow: { data: [postSchema] },
  product: { data: [productSchema] },
  brand: { data: [brandSchema] },
  collection: { data: [collectionSchema] },
  user: { data: [userSchema] },
  liveFittingRoomGroup: { data: [liveGroupSchema] },
};

/** A row of the shop, whose type says what it lists. A row of an unknown type stays as it came. */
export const shopSliderSchema: Union = {
  choose: ({ type }) => {
    const layout =
      typeof type === 'string' && Object.hasOwn(SLIDER_LAYOUTS, type)
        ? SLIDER_LAYOUTS[type]
        : undefined;
    return layout && { schema: type as string, layout };
  },
};
