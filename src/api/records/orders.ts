import {
  count,
  date,
  flag,
  keyed,
  list,
  listOrEmpty,
  needed,
  nullable,
  number,
  or,
  record,
  type Shape,
  table,
  text,
  type ValueOf,
  word,
} from '../shape';
import { type Residence, residence } from './account';
import { post, product, user } from './content';
import type { PaymentMethodCode } from './payments';

export type OrderId = string;

/** An item of a box, ordered or kept. It carries fields of its size and of its product. */
export const orderItem = record({
  id: text,
  _id: text,
  /** The size that was ordered. */
  itemId: text,
  productItemId: nullable(text),
  maxItemQuantity: count,
  quantity: count,
  /** Missing until the customer has decided; null is none. */
  keptQuantity: nullable(number),
  price: number,
  specialPrice: nullable(number),
  /** Repeats `specialPrice` for the feedback screens. */
  special_price: nullable(number),
  size: text,
  stock: number,
  wish: flag,
  image: text,
  imageUrl: text,
  blurHash: text,
  description: text,
  volumeValue: number,
  volumeUnit: text,
  sizelessSku: text,
  color: text,
  brand: text,
  brandName: text,
  itemBrand: text,
  /** The customer's photo of the item, and below how others voted on it. */
  postId: text,
  count: number,
  likes: number,
  dislikes: number,
  likesPercentage: number,
  /** The customer's video about the item, and below how others voted on it. */
  videoPostId: text,
  videoCount: number,
  videoLikes: number,
  videoDislikes: number,
  videoLikesPercentage: number,
});
export type OrderItemRecord = ValueOf<typeof orderItem>;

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

const timeline: Shape<OrderTimeline> = table(date);

export type PickupTime = '9to6' | '9to1' | '1to6';

export type DropOffSort =
  | 'ClosestLocation'
  | 'LatestGroundDropOffTime'
  | 'LatestAirDropOffTime'
  | 'LatestCloseTime'
  | 'EarliestOpenTime';

const placeFields = {
  /** From the ZIP code that was asked for. */
  distance: record({ value: needed(number), unit: or(text, '') }),
  address: record({ name: text, addressLine: text, city: text, state: text, postalCode: text }),
  phoneNumber: text,
  geocode: record({ lat: needed(number), lng: needed(number) }),
  earliestOpenTime: text,
  latestCloseTime: text,
  latestGroundDropOffTime: text,
  latestAirDropOffTime: text,
};

export const dropOffLocation = record({ ...placeFields, locationId: needed(text) });
export type DropOffLocationRecord = ValueOf<typeof dropOffLocation>;

/** A box on its way to the customer, with the customer, or back. Money is in dollars. */
export const order = keyed({
  /** The number that people read. */
  orderID: text,
  state: text,
  tag: text,
  paymentMethodCode: word<PaymentMethodCode>(),
  /** The saved card that pays. */
  source: text,
  itemsPrice: number,
  grandTotal: number,
  totalPickupFee: number,
  fromCashCredit: number,
  discountAmount: number,
  /** 0.1 is ten percent, here and in `taxPercent`. */
  discountPercent: number,
  taxValue: number,
  taxPercent: number,
  totalDue: number,
  completedAt: date,
  cancelledAt: date,
  updatedAt: date,
  /** In words, such as "Monday, December 28". */
  estimatedDeliveryDate: text,
  /** The box can't be put together before the customer adds items. */
  notEnoughToTryClosetItems: flag,
  outfitsRequired: number,
  timeline,
  tracking: record({ url: text }),
  checkoutDeadline: record({ checkoutDeadlineDate: date, totalDays: count, daysLeft: number }),
  dropOffLocation: record({ ...placeFields, locationId: text }),
  pickupDate: date,
  pickupTime: word<PickupTime>(),
  showPickupMissedButton: flag,
  shippingAddress: residence,
  items: list(orderItem),
});
export type OrderRecord = ValueOf<typeof order>;

export const ordersAnswer = record({
  data: listOrEmpty(order),
  isLast: flag,
  meta: record({ totalDocs: number }),
});
export type OrdersAnswer = ValueOf<typeof ordersAnswer>;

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

export type PickupBody = {
  mobile?: boolean;
  pickupAddress?: Residence | null;
  /** yyyy-MM-dd. */
  pickupDate: string | null;
  pickupTime: PickupTime;
};

/** A creator's box, which customers order as a whole. */
export const customBox = keyed({
  name: text,
  description: text,
  boxCover: text,
  user,
  items: list(product),
  posts: list(post),
  sampleCustomers: list(user),
  ordersCount: number,
  /** How many boxes there are. Without it there is no limit. */
  quantity: number,
  totalPrice: number,
  sizes: list(text),
  shareLink: text,
  /** By the signed-in customer. */
  wasOrdered: flag,
  status: text,
  active: flag,
  expiredAt: date,
});
export type CustomBoxRecord = ValueOf<typeof customBox>;

export type OrderBody = {
  paymentMethodCode?: PaymentMethodCode;
  ambassadorAction?: 'create-personal-order';
  /** A creator's box. */
  customBox?: string;
};

/** A payment that the phone has to finish. */
const paymentIntent = record({
  /** Cents. */
  amount: or(number, 0),
  currency: or(text, ''),
  /** Klarna's own token, when Klarna is paid. */
  clientSecret: or(text, ''),
  /** "succeeded" when nothing is left to do. */
  status: or(text, ''),
  method: or(word<PaymentMethodCode | ''>(), ''),
  orderId: or(text, ''),
  options: record({ externalPaymentMethodCategory: text }),
});
export type PaymentIntent = ValueOf<typeof paymentIntent>;

export const orderAnswer = record({ order, paymentIntent });
export type OrderAnswer = ValueOf<typeof orderAnswer>;

/** Dollars and percent. */
export const orderPrecalculation = record({
  total: nullable(number),
  taxValue: nullable(number),
  taxPercent: nullable(number),
  grandTotal: nullable(number),
  totalDue: nullable(number),
  /** 100: nothing is left to pay. */
  discountPercent: nullable(number),
  discountAmount: nullable(number),
  fromCashCredit: nullable(number),
  stylingFee: nullable(number),
  estimatedShipDate: nullable(date),
});
export type OrderPrecalculation = ValueOf<typeof orderPrecalculation>;
