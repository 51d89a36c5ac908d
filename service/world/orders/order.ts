import type { Residence } from '@/api/records/account';
import type {
  DropOffLocationRecord,
  ItemFeedback,
  OrderTimeline,
  PickupTime,
} from '@/api/records/orders';
import type { PaymentMethodCode } from '@/api/records/payments';
import type { Account } from '../accounts';
import type { CartItem } from '../cart';
import { type Figures, giveCreditsBack, PICKUP_FEE, priceLines, takeCredits } from './figures';

/** Those of the app's statuses that this shop's orders go through. */
export type OrderStatus =
  | 'new'
  | 'stylistApproval'
  | 'OPSFailed'
  | 'readyToShip'
  | 'shipped'
  | 'withCustomer'
  | 'waitingForPayment'
  | 'pendingPickup'
  | 'pickupMissed'
  | 'pendingDropOff'
  | 'inTransit'
  | 'backInOPS'
  | 'returnConfirmed'
  | 'returnConfirmedFailed'
  | 'completed'
  | 'cancelled';

export type OrderLine = CartItem & {
  /** Its own, not its size's: the app keeps the lines of carts and of orders in one table. */
  id: string;
  /** Missing until the customer has decided. */
  keptQuantity?: number;
  rating?: Omit<ItemFeedback, 'id' | 'keptQuantity'>;
};

export type Booking =
  | { kind: 'pickup'; address?: Residence; day: string; time: PickupTime }
  | { kind: 'dropOff'; place: DropOffLocationRecord };

/** An order as the shop keeps it. `showOrder` makes the record that the app gets. */
export type Order = {
  id: string;
  number: number;
  account: Account;
  /** "unpaid": it waits for a payment on the phone, and no list has it. */
  state: OrderStatus | 'unpaid';
  /** When it came into that state, in milliseconds. */
  since: number;
  timeline: OrderTimeline;
  lines: OrderLine[];
  /** Once it is placed, the credits in them have left the customer's account. */
  figures: Figures;
  paymentMethodCode: PaymentMethodCode;
  /** The saved card that pays. */
  source?: string;
  shippingAddress?: Residence;
  customBoxId?: string;
  /** How the box goes back. */
  booking?: Booking;
};

const MILESTONES: Partial<Record<OrderStatus, keyof OrderTimeline>> = {
  new: 'orderReceived',
  stylistApproval: 'preparingBox',
  OPSFailed: 'boxAuthorizationFailed',
  readyToShip: 'boxReadyToShip',
  shipped: 'boxShipped',
  withCustomer: 'boxDelivered',
  waitingForPayment: 'waitingForPayment',
  pendingPickup: 'pickUpScheduled',
  pickupMissed: 'unableToPickUp',
  pendingDropOff: 'dropOffPending',
  inTransit: 'boxInTransit',
  backInOPS: 'boxReceived',
  returnConfirmedFailed: 'paymentFailed',
};

export const enter = (order: Order, state: OrderStatus, time: number) => {
  order.state = state;
  order.since = time;
  const milestone = MILESTONES[state];
  if (milestone) {
    order.timeline[milestone] = new Date(time).toISOString();
  }
};

export const keptUnitsOf = ({ keptQuantity, quantity }: OrderLine) => keptQuantity ?? quantity;

/** Prices what is kept, with the credits that the order held and those earned since. */
export const reprice = (order: Order) => {
  const { user } = order.account;
  giveCreditsBack(user, order.figures);
  order.figures = priceLines(
    order.lines.map(line => ({ item: line.item, quantity: keptUnitsOf(line) })),
    user,
    order.booking?.kind === 'pickup' ? PICKUP_FEE : 0,
  );
  takeCredits(user, order.figures);
};
