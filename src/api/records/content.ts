import {
  count,
  date,
  either,
  type FieldShapes,
  flag,
  keyed,
  later,
  list,
  needed,
  nullable,
  number,
  record,
  type Shape,
  table,
  text,
} from '../shape';
import type { ProductRecord, ProductSizelessRecord, ProductSizeRecord } from './catalogue';
import { searchInsights } from './common';
import type { ProductInShow } from './live';
import type { PostRecord, PostSample } from './posts';
import type { CosmeticsPreference, UserRecord } from './social';

// People, products and posts hold one another, so their shapes share a file.

export const personFields = {
  email: nullable(text),
  picture: nullable(text),
  blurHash: nullable(text),
  username: nullable(text),
  gender: nullable(text),
  name: nullable(text),
  surname: nullable(text),
  bioDescription: nullable(text),
  requestId: nullable(text),
  shareLink: nullable(text),
  shareMessage: nullable(text),
  customBoxId: nullable(text),
  customBoxStatus: nullable(text),
  onlineLiveFittingRoomId: nullable(text),
  liveFittingRoomId: nullable(text),
  following: nullable(number),
  followers: nullable(number),
  totalVotes: nullable(number),
  isFollowing: nullable(flag),
  isPublic: nullable(flag),
  customBoxWasOrdered: nullable(flag),
  isMeasurementsPublic: nullable(flag),
  streamingEnabled: nullable(flag),
  sampleFollowers: nullable(list(later(() => user))),
  social: nullable(
    record<NonNullable<UserRecord['social']>>({
      instagram: nullable(text),
      tikTok: nullable(text),
    }),
  ),
  previousEmails: nullable(list(text)),
  posts: nullable(list(later(() => post))),
  cosmeticsPreference: nullable(
    record<CosmeticsPreference>({
      isPublic: nullable(flag),
      hairType: nullable(text),
      skinType: nullable(text),
      skinTone: nullable(text),
    }),
  ),
  searchInsights: nullable(searchInsights),
};

export const user: Shape<UserRecord> = keyed({
  ...personFields,
  measurements: nullable(table(number)),
  clothingSizes: nullable(table(list(text))),
});

const sizeFields = {
  sku: text,
  size: text,
  sizelessSku: text,
  blurHash: text,
  image: text,
  imageUrl: text,
  description: text,
  volumeUnit: text,
  videoPostId: text,
  stock: number,
  maxQuantity: count,
  rrp: number,
  price: number,
  quantity: number,
  volumeValue: number,
  requestedCount: number,
  specialPrice: nullable(number),
  special_price: nullable(number),
  wish: flag,
  searchInsights,
};

export const productSize = keyed<ProductSizeRecord>(sizeFields);

const familyFields = {
  about: text,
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
  color: text,
  itemBrand: text,
  brandId: text,
  brand: text,
  brandName: text,
  tags: list(text),
  hairType: list(text),
  skinType: list(text),
  hasProductInfo: flag,
  hasRelatedItems: flag,
  hasBoughtNo: number,
  sizes: list(productSize),
  postsSample: list(later(() => postSample)),
  boughtUserSamples: list(user),
  relatedItems: list(later(() => productSizeless)),
};

export const productSizeless: Shape<ProductSizelessRecord> = record({
  ...familyFields,
  sizelessSku: needed(text),
  id: text,
  colorHex: text,
  item: productSize,
});

export const product: Shape<ProductRecord> = keyed({ ...sizeFields, ...familyFields });

const lookFields: FieldShapes<Omit<PostSample, 'id'>> = {
  type: text,
  mediaType: text,
  image: text,
  blurHash: text,
  previewUrl: text,
  tinyPreviewUrl: text,
  externalMediaStatus: text,
  userId: text,
  reviewId: text,
  shareLink: text,
  shareMessage: text,
  gender: text,
  description: text,
  recommendedCount: number,
  disapprovedCount: number,
  voted: number,
  voteResult: number,
  views: number,
  commentsCount: number,
  extended: flag,
  commentsEnabled: flag,
  expiresAt: date,
  createdAt: date,
  myVote: nullable(text),
  video: record({ hls: text, thumbUrl: text, previewUrl: text, audioChannel: flag }),
  user,
  item: product,
  sizelessSku: either(text, productSizeless),
  product: record({ inStock: flag }),
  tag: record({ x: needed(number), y: needed(number) }),
  votedUsersSamples: nullable(list(user)),
  review: record({ size: count, postIndex: number }),
  earnings: record({ amount: number, scale: number }),
  postsSample: list(later(() => postSample)),
  searchInsights,
};

const postSample: Shape<PostSample> = record({ ...lookFields, id: needed(text) });

export const productInShow = record<ProductInShow>({
  id: needed(text),
  sizelessSku: text,
  videoTimestamps: list(number),
  videoTimestamp: number,
  addedByAdmin: flag,
});

/** A look, a review or a live show. */
export const post: Shape<PostRecord> = keyed({
  ...lookFields,
  title: text,
  ownerName: text,
  imageUrl: text,
  publishStatus: text,
  status: number,
  viewers: number,
  totalViews: number,
  videoTimestamp: number,
  publishedAt: date,
  scheduledOn: date,
  updatedAt: date,
  streamerStartedBroadcastAt: date,
  isHostConnected: flag,
  products: list(productInShow),
  liveChannel: record({
    type: needed(text),
    options: record({
      ingestUrl: text,
      ip: text,
      streamId: text,
      port: number,
      resolutionX: number,
      resolutionY: number,
      fps: number,
      bitrate: number,
      maxBitrate: number,
      minBitrate: number,
    }),
  }),
});
