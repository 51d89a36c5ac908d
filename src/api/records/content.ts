import {
  count,
  date,
  either,
  flag,
  keyed,
  later,
  list,
  needed,
  nullable,
  number,
  type RecordOf,
  record,
  type Shape,
  table,
  text,
  word,
} from '../shape';
import { type Keyed, searchInsights } from './common';
import type { LiveChannelType, LivePublishStatus } from './live';
import type { VoteKind } from './posts';
import type { Gender } from './social';

// People, products and posts hold one another, so they share a file. What makes them go in circles is
// written out in their types; every other field stands once, in its shape.

export const cosmeticsPreference = record({
  isPublic: nullable(flag),
  hairType: nullable(text),
  skinType: nullable(text),
  skinTone: nullable(text),
});

const ownPersonFields = {
  email: nullable(text),
  /** The avatar. */
  picture: nullable(text),
  blurHash: nullable(text),
  username: nullable(text),
  gender: nullable(word<Gender>()),
  name: nullable(text),
  surname: nullable(text),
  bioDescription: nullable(text),
  following: nullable(number),
  followers: nullable(number),
  /** Missing in the short form that lists carry. */
  isFollowing: nullable(flag),
  totalVotes: nullable(number),
  isPublic: nullable(flag),
  /** The signed-in customer's pending request to follow this private profile. */
  requestId: nullable(text),
  shareLink: nullable(text),
  shareMessage: nullable(text),
  customBoxId: nullable(text),
  customBoxStatus: nullable(word<'available' | 'unavailable'>()),
  customBoxWasOrdered: nullable(flag),
  social: nullable(record({ instagram: nullable(text), tikTok: nullable(text) })),
  previousEmails: nullable(list(text)),
  isMeasurementsPublic: nullable(flag),
  streamingEnabled: nullable(flag),
  /** The show that is on air now. */
  onlineLiveFittingRoomId: nullable(text),
  /** The last show. */
  liveFittingRoomId: nullable(text),
  cosmeticsPreference: nullable(cosmeticsPreference),
  searchInsights: nullable(searchInsights),
};

/** What another person's record and the signed-in customer's own have in common. */
export const personFields = {
  ...ownPersonFields,
  sampleFollowers: nullable(list(later(() => user))),
  posts: nullable(list(later(() => post))),
};

const bodyFields = {
  /** `height` in centimetres. */
  measurements: nullable(table(number)),
  clothingSizes: nullable(table(list(text))),
};

type User = Keyed &
  RecordOf<typeof ownPersonFields & typeof bodyFields> & {
    sampleFollowers?: User[] | null;
    posts?: Post[] | null;
  };

/** A person, as others see them. */
export const user: Shape<User> = keyed({ ...personFields, ...bodyFields });

const sizeFields = {
  sku: text,
  size: text,
  sizelessSku: text,
  /** Exactly 0 means sold out; without it no figure came. */
  stock: number,
  /** The most units that one order may hold: 5 without it. */
  maxQuantity: count,
  /** The list price in dollars, which goes before `price`. */
  rrp: number,
  price: number,
  /** The reduced price, which goes before `special_price`. */
  specialPrice: nullable(number),
  special_price: nullable(number),
  /** The signed-in customer's line of this size stands on the wish list, not in the cart. */
  wish: flag,
  quantity: number,
  blurHash: text,
  image: text,
  /** Goes before `image`. */
  imageUrl: text,
  description: text,
  volumeValue: number,
  volumeUnit: text,
  requestedCount: number,
  searchInsights,
  /** The customer's own video about the item. */
  videoPostId: text,
};

/** One size of a product: what a customer buys. */
export const productSize = keyed(sizeFields);

/** What all sizes of a product in one colour share. */
const ownFamilyFields = {
  tags: list(text),
  about: text,
  hairType: list(text),
  skinType: list(text),
  coverage: text,
  finish: text,
  formulation: text,
  keyBenefits: text,
  skincareConcerns: text,
  highlightedIngredients: text,
  other: text,
  material: text,
  ingredients: text,
  instructions: text,
  hasProductInfo: flag,
  /** A colour's name; "Multi" for several. */
  color: text,
  /** The brand's id, which goes before `brandId`. */
  itemBrand: text,
  brandId: text,
  /** The brand's name, which goes before `brandName`. */
  brand: text,
  brandName: text,
  /** Every size. Only a whole record has it. */
  sizes: list(productSize),
  boughtUserSamples: list(user),
  /** How many customers bought it. */
  hasBoughtNo: number,
  hasRelatedItems: flag,
};

type FamilyLinks = {
  postsSample?: PostSample[];
  /** The same product in other colours. */
  relatedItems?: Sizeless[];
};

const familyFields = {
  ...ownFamilyFields,
  postsSample: list(later(() => postSample)),
  relatedItems: list(later(() => productSizeless)),
};

const sizelessFields = {
  sizelessSku: needed(text),
  id: text,
  /** The size that stands for the product. */
  item: productSize,
  colorHex: text,
};

type Sizeless = RecordOf<typeof ownFamilyFields & typeof sizelessFields> & FamilyLinks;

/** A product in one colour, across its sizes. */
export const productSizeless: Shape<Sizeless> = record({ ...familyFields, ...sizelessFields });

type Product = Keyed & RecordOf<typeof sizeFields & typeof ownFamilyFields> & FamilyLinks;

/** A size and its product in one, as lists, posts and the cart carry them. */
export const product: Shape<Product> = keyed({ ...sizeFields, ...familyFields });

export const SIZE_FIELD_NAMES = Object.keys(sizeFields);
export const FAMILY_FIELD_NAMES = Object.keys(familyFields);

const video = record({
  /** The HLS playlist. */
  hls: text,
  /** A still frame. */
  thumbUrl: text,
  /** A short animated preview; the address has no file extension. */
  previewUrl: text,
  /** False when the video has no sound. */
  audioChannel: flag,
});

const ownLookFields = {
  /** "live" for a live show; a look has any other value, or none. */
  type: text,
  mediaType: word<'video' | 'image'>(),
  image: text,
  blurHash: text,
  video,
  previewUrl: text,
  tinyPreviewUrl: text,
  /** "transcoding" while the server still works on an uploaded video. */
  externalMediaStatus: text,
  user,
  /** The author, where the record carries no `user`. */
  userId: text,
  item: product,
  sizelessSku: either(text, productSizeless),
  product: record({ inStock: flag }),
  /** Where the product's tag stands on the picture, in percent of its width and height. */
  tag: record({ x: needed(number), y: needed(number) }),
  recommendedCount: number,
  disapprovedCount: number,
  /** How many customers voted. */
  voted: number,
  myVote: nullable(word<Exclude<VoteKind, 'skipped'>>()),
  /** Percent. */
  voteResult: number,
  /** A post that has this list, even an empty one, is complete. */
  votedUsersSamples: nullable(list(user)),
  /** Voting stays open after `expiresAt`. */
  extended: flag,
  expiresAt: date,
  createdAt: date,
  views: number,
  /** The customer's series of video posts, one for each item of a box. */
  reviewId: text,
  review: record({ size: count, postIndex: number }),
  /** Ends in a two-character kind and the post's hash of eight characters. */
  shareLink: text,
  shareMessage: text,
  commentsEnabled: flag,
  commentsCount: number,
  gender: text,
  earnings: record({ amount: number, scale: number }),
  description: text,
  searchInsights,
};

type PostLinks = { postsSample?: PostSample[] };

const lookFields = { ...ownLookFields, postsSample: list(later(() => postSample)) };

type PostSample = { id: string } & RecordOf<typeof ownLookFields> & PostLinks;

/** The short form that products and brands carry. */
export const postSample: Shape<PostSample> = record({ ...lookFields, id: needed(text) });

export const productInShow = record({
  /** The product's size. */
  id: needed(text),
  sizelessSku: text,
  /** Each moment at which the host turned to the product, in milliseconds into the show. */
  videoTimestamps: list(number),
  videoTimestamp: number,
  addedByAdmin: flag,
});

/** Where the host's phone sends its picture. */
export const liveChannel = record({
  type: needed(word<LiveChannelType>()),
  options: record({
    /** RTMP: the last path segment is the stream's name. */
    ingestUrl: text,
    /** The address for ZIXI, as `port` and `streamId`. */
    ip: text,
    port: number,
    streamId: text,
    resolutionX: number,
    resolutionY: number,
    fps: number,
    /** Bits per second. */
    bitrate: number,
    maxBitrate: number,
    minBitrate: number,
  }),
});

/** What a live show has besides a post's own fields: shows and looks share one table. */
const showFields = {
  title: text,
  /** The host's name, on a show that comes with a notification. */
  ownerName: text,
  /** 1 while the host is live. */
  status: number,
  viewers: number,
  totalViews: number,
  imageUrl: text,
  products: list(productInShow),
  publishedAt: date,
  scheduledOn: date,
  updatedAt: date,
  publishStatus: word<LivePublishStatus>(),
  liveChannel,
  isHostConnected: flag,
  streamerStartedBroadcastAt: date,
  /** Only in the socket's events: their moment, in milliseconds into the show. */
  videoTimestamp: number,
};

type Post = Keyed & RecordOf<typeof ownLookFields & typeof showFields> & PostLinks;

/** A look, a review or a live show. */
export const post: Shape<Post> = keyed({ ...lookFields, ...showFields });
