import type {
  CustomBoxRecord,
  DropOffLocationRecord,
  OrderRecord,
  OrdersAnswer,
} from '../records/order';
import type { OrderAnswer, OrderPrecalculation } from '../records/payment';
import { residence } from './account';
import { orderItem } from './closet';
import { post, product, user } from './content';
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
} from './shape';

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
