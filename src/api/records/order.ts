import type { Keyed } from './common';
import type { PaymentMethodCode } from './payment';
import type { PostRecord } from './post';
import type { ProductRecord, ProductSizeId } from './product';
import type { Residence, UserRecord } from './user';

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
