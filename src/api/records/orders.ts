import {
  count,
  date,
  type FieldShapes,
  flag,
  keyed,
  list,
  listOrEmpty,
  needed,
  nullable,
  number,
  or,
  record,
  table,
  text,
} from '../shape';
import { type Residence, residence } from './account';
import type { ProductRecord, ProductSizeId } from './catalogue';
import type { Keyed } from './common';
import { post, product, user } from './content';
import type { PaymentMethodCode } from './payments';
import type { PostRecord } from './posts';
import type { UserRecord } from './social';

export type OrderId = string;

/** An item of a box, ordered or kept. It carries fields of its size and of its product. */
export type OrderItemRecord = {
  id?: string;
  _id?: string;
  /** The size that was ordered. */
  itemId?: ProductSizeId;
  productItemId?: ProductSizeId | null;
  maxItemQuantity?: number;
  quantity?: number;
  /** Missing until the customer has decided; null is none. */
  keptQuantity?: number | null;
  price?: number;
  specialPrice?: number | null;
  /** Repeats `specialPrice` for the feedback screens. */
  special_price?: number | null;
  size?: string;
  stock?: number;
  wish?: boolean;
  image?: string;
  imageUrl?: string;
  blurHash?: string;
  description?: string;
  volumeValue?: number;
  volumeUnit?: string;
  sizelessSku?: string;
  color?: string;
  brand?: string;
  brandName?: string;
  itemBrand?: string;
  /** The customer's photo and video of the item, and how others voted on them. */
  postId?: string;
  count?: number;
  likes?: number;
  dislikes?: number;
  likesPercentage?: number;
  videoPostId?: string;
  videoCount?: number;
  videoLikes?: number;
  videoDislikes?: number;
  videoLikesPercentage?: number;
};

/** When the order reached each of its milestones. */
export type OrderTimeline = Partial<
  Record<
    | 'orderReceived'
    | 'boxInStylingDate'
    | 'preparingBox'
    | 'boxReadyToShip'
    | 'boxShipped'
    | 'boxDelivered'
    | 'boxInTransit'
    | 'boxReceived'
    | 'waitingForPayment'
    | 'paymentFailed'
    | 'boxAuthorizationFailed'
    | 'dropOffPending'
    | 'pickUpScheduled'
    | 'unableToPickUp'
    | 'revisionFailed',
    string
  >
>;

/** A box on its way to the customer, with the customer, or back. Money is in dollars. */
export type OrderRecord = Keyed & {
  /** The number that people read. */
  orderID?: string;
  state?: string;
  tag?: string;
  paymentMethodCode?: PaymentMethodCode;
  /** The saved card that pays. */
  source?: string;
  itemsPrice?: number;
  grandTotal?: number;
  totalPickupFee?: number;
  fromCashCredit?: number;
  discountAmount?: number;
  /** 0.1 is ten percent, here and in `taxPercent`. */
  discountPercent?: number;
  taxValue?: number;
  taxPercent?: number;
  totalDue?: number;
  completedAt?: string;
  cancelledAt?: string;
  updatedAt?: string;
  /** In words, such as "Monday, December 28". */
  estimatedDeliveryDate?: string;
  /** The box can't be put together before the customer adds items. */
  notEnoughToTryClosetItems?: boolean;
  outfitsRequired?: number;
  timeline?: OrderTimeline;
  tracking?: { url?: string };
  checkoutDeadline?: { checkoutDeadlineDate?: string; totalDays?: number; daysLeft?: number };
  dropOffLocation?: Partial<DropOffLocationRecord>;
  pickupDate?: string;
  pickupTime?: PickupTime;
  showPickupMissedButton?: boolean;
  shippingAddress?: Residence;
  items?: OrderItemRecord[];
};

export type OrdersAnswer = {
  data: OrderRecord[];
  isLast?: boolean;
  meta?: { totalDocs?: number };
};

/** The customer's judgement of one item. */
export type ItemFeedback = {
  id: string;
  keptQuantity?: number;
  style?: number;
  quality?: number;
  price?: number;
  comment?: string;
};

export type FeedbackBody = { orderId: OrderId; items: ItemFeedback[] };

export type PickupTime = '9to6' | '9to1' | '1to6';

export type PickupBody = {
  mobile?: boolean;
  pickupAddress?: Residence | null;
  /** yyyy-MM-dd. */
  pickupDate: string | null;
  pickupTime: PickupTime;
};

export type DropOffSort =
  | 'ClosestLocation'
  | 'LatestGroundDropOffTime'
  | 'LatestAirDropOffTime'
  | 'LatestCloseTime'
  | 'EarliestOpenTime';

export type DropOffLocationRecord = {
  locationId: string;
  /** From the ZIP code that was asked for. */
  distance?: { value: number; unit: string };
  address?: {
    name?: string;
    addressLine?: string;
    city?: string;
    state?: string;
    postalCode?: string;
  };
  phoneNumber?: string;
  geocode?: { lat: number; lng: number };
  earliestOpenTime?: string;
  latestCloseTime?: string;
  latestGroundDropOffTime?: string;
  latestAirDropOffTime?: string;
};

/** A creator's box, which customers order as a whole. */
export type CustomBoxRecord = Keyed & {
  name?: string;
  description?: string;
  boxCover?: string;
  user?: UserRecord;
  items?: ProductRecord[];
  posts?: PostRecord[];
  sampleCustomers?: UserRecord[];
  ordersCount?: number;
  /** How many boxes there are. Without it there is no limit. */
  quantity?: number;
  totalPrice?: number;
  sizes?: string[];
  shareLink?: string;
  /** By the signed-in customer. */
  wasOrdered?: boolean;
  status?: string;
  active?: boolean;
  expiredAt?: string;
};

export type OrderBody = {
  paymentMethodCode?: PaymentMethodCode;
  ambassadorAction?: 'create-personal-order';
  /** A creator's box. */
  customBox?: string;
};

/** A payment that the phone has to finish. */
export type PaymentIntent = {
  /** Cents. */
  amount: number;
  currency: string;
  /** Klarna's own token, when Klarna is paid. */
  clientSecret: string;
  /** "succeeded" when nothing is left to do. */
  status: string;
  method: PaymentMethodCode;
  orderId: OrderId;
  options?: { externalPaymentMethodCategory?: string };
};

export type OrderAnswer = { order?: OrderRecord; paymentIntent?: PaymentIntent };

/** Dollars and percent. */
export type OrderPrecalculation = {
  total?: number | null;
  taxValue?: number | null;
  taxPercent?: number | null;
  grandTotal?: number | null;
  totalDue?: number | null;
  /** 100: nothing is left to pay. */
  discountPercent?: number | null;
  discountAmount?: number | null;
  fromCashCredit?: number | null;
  stylingFee?: number | null;
  estimatedShipDate?: string | null;
};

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

const placeFields: FieldShapes<Partial<DropOffLocationRecord>> = {
  locationId: text,
  phoneNumber: text,
  earliestOpenTime: text,
  latestCloseTime: text,
  latestGroundDropOffTime: text,
  latestAirDropOffTime: text,
  distance: record({ value: needed(number), unit: or(text, '') }),
  address: record({ name: text, addressLine: text, city: text, state: text, postalCode: text }),
  geocode: record({ lat: needed(number), lng: needed(number) }),
};

export const dropOffLocation = record<DropOffLocationRecord>({
  ...placeFields,
  locationId: needed(text),
});

export const order = keyed<OrderRecord>({
  orderID: text,
  state: text,
  tag: text,
  paymentMethodCode: text,
  source: text,
  pickupTime: text,
  itemsPrice: number,
  grandTotal: number,
  totalPickupFee: number,
  fromCashCredit: number,
  discountAmount: number,
  discountPercent: number,
  taxValue: number,
  taxPercent: number,
  totalDue: number,
  outfitsRequired: number,
  completedAt: date,
  cancelledAt: date,
  updatedAt: date,
  estimatedDeliveryDate: text,
  pickupDate: date,
  notEnoughToTryClosetItems: flag,
  showPickupMissedButton: flag,
  timeline: table(date),
  tracking: record({ url: text }),
  checkoutDeadline: record({ checkoutDeadlineDate: date, totalDays: count, daysLeft: number }),
  dropOffLocation: record(placeFields),
  shippingAddress: residence,
  items: list(orderItem),
});

export const ordersAnswer = record<OrdersAnswer>({
  data: listOrEmpty(order),
  isLast: flag,
  meta: record({ totalDocs: number }),
});

export const customBox = keyed<CustomBoxRecord>({
  name: text,
  description: text,
  boxCover: text,
  shareLink: text,
  status: text,
  user,
  items: list(product),
  posts: list(post),
  sampleCustomers: list(user),
  ordersCount: number,
  quantity: number,
  totalPrice: number,
  sizes: list(text),
  wasOrdered: flag,
  active: flag,
  expiredAt: date,
});

export const orderAnswer = record<OrderAnswer>({
  order,
  paymentIntent: record({
    amount: or(number, 0),
    currency: or(text, ''),
    clientSecret: or(text, ''),
    status: or(text, ''),
    method: or(text, ''),
    orderId: or(text, ''),
    options: record({ externalPaymentMethodCategory: text }),
  }),
});

export const orderPrecalculation = record<OrderPrecalculation>({
  total: nullable(number),
  taxValue: nullable(number),
  taxPercent: nullable(number),
  grandTotal: nullable(number),
  totalDue: nullable(number),
  discountPercent: nullable(number),
  discountAmount: nullable(number),
  fromCashCredit: nullable(number),
  stylingFee: nullable(number),
  estimatedShipDate: nullable(date),
});
