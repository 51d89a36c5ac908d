import type {
  BrandRecord,
  ProductSizelessRecord,
  ProductSizeRecord,
} from '@/api/records/catalogue';
import type { CommentRecord } from '@/api/records/comments';
import type { CustomBoxRecord, OrderItemRecord, OrderRecord } from '@/api/records/orders';
import type { PostRecord } from '@/api/records/posts';
import type { FollowRequestRecord, UserRecord } from '@/api/records/social';

/** A server record with the ids of the records that it held. Any field may still be missing. */
type StoredAs<Raw, Ids> = Partial<Omit<Raw, keyof Ids> & Ids>;

/** A look or a live show. */
export type Post = StoredAs<
  PostRecord,
  {
    user: string;
    /** The size of the product that the post shows. */
    item: string;
    sizelessSku: string;
    postsSample: string[];
    votedUsersSamples: string[] | null;
  }
> & {
  /** The comment that the customer has just written. Local only, like the next field. */
  mostRecentComment?: string | null;
  /** The comment that a link or a notification points to. */
  mentionedCommentId?: string | null;
};

export type User = StoredAs<
  UserRecord,
  {
    posts: string[] | null;
    /** Their number or their ids, as the server sent it. */
    followers: number | readonly string[] | null;
    /** True from the customer's request until the server gives its id. */
    requestId: string | true | null;
  }
>;

export type ProductSize = StoredAs<ProductSizeRecord, { sizelessSku: string }> & {
  /** The cart's quantity before a change that the server has yet to accept. */
  prevQuantity?: number;
};

export type ProductSizeless = StoredAs<
  ProductSizelessRecord,
  {
    item: string;
    sizes: string[];
    postsSample: string[];
    boughtUserSamples: string[];
    relatedItems: string[];
  }
>;

export type Brand = StoredAs<BrandRecord, { samplePosts: string[]; similarBrands: string[] }> & {
  /** Chosen on the brand's page. */
  activeCategory?: string;
};

/** A line of the cart, the wish list, an order or the kept items. */
export type ClosetItem = StoredAs<
  OrderItemRecord,
  {
    /** The size, in a line of the cart or the wish list. */
    item: string;
    /** The size, in an order's line. */
    productId: string;
    sizelessSku: string;
  }
>;

export type Order = StoredAs<
  OrderRecord,
  {
    items: string[];
    keptItems: string[];
    returnedItems: string[];
    /** The sizes in the order. */
    products: string[];
  }
>;

export type CustomBox = StoredAs<
  CustomBoxRecord,
  { items: string[]; sampleCustomers: string[]; user: string; posts: string[] }
>;

export type FollowRequest = StoredAs<FollowRequestRecord, { from: string }>;

export type Comment = StoredAs<CommentRecord, { topReplies: string[] }>;
