import { isDeepStrictEqual } from 'node:util';
import type { ItemFeedback } from '@/api/records/orders';
import { Refusal } from '../../http/refusal';
import type { Clock } from '../clock';
import { type Booking, enter, keptUnitsOf, type Order, reprice } from './order';

/** The box has not left the customer's home. */
const BOOKABLE: readonly Order['state'][] = [
  'withCustomer',
  'pendingPickup',
  'pickupMissed',
  'pendingDropOff',
];

const notAtHome = () => new Refusal(409, 'ORD020', 'This box is not with you.');

const readFeedback = (order: Order, { id, keptQuantity, ...rating }: ItemFeedback) => {
  const line = order.lines.find(other => other.id === id);
  if (!line) {
    throw new Refusal(400, 'ORD021', 'This item is not in the box.');
  }
  const kept = keptQuantity ?? line.keptQuantity;
  if (kept !== undefined && !(Number.isInteger(kept) && kept >= 0 && kept <= line.quantity)) {
    throw new Refusal(400, 'ORD022', 'The box does not hold that many of this item.');
  }
  return { line, kept, rating };
};

/**
 * What a customer does with a box at home. The app repeats a request whose answer was lost, so what
 * asks for what is already so succeeds and changes nothing.
 */
export const createReturns = (clock: Clock) => ({
  /** Takes all entries or none. A field that an entry leaves out stays as it was. */
  giveFeedback(order: Order, items: readonly ItemFeedback[]) {
    const answers = items.map(item => readFeedback(order, item));
    if (order.state !== 'withCustomer') {
      const isRepeated = answers.every(({ line, kept }) => kept === line.keptQuantity);
      if (isRepeated && order.timeline.boxDelivered) {
        return;
      }
      throw notAtHome();
    }
    for (const { line, kept, rating } of answers) {
      line.keptQuantity = kept;
      line.rating = { ...line.rating, ...rating };
    }
    reprice(order);
  },

  /** Keeps and pays every unit, also those that the feedback returned. */
  keepAll(order: Order) {
    if (order.timeline.waitingForPayment) {
      return;
    }
    if (order.state !== 'withCustomer') {
      throw notAtHome();
    }
    const changes = order.lines.some(line => keptUnitsOf(line) !== line.quantity);
    for (const line of order.lines) {
      line.keptQuantity = line.quantity;
    }
    // Otherwise the customer pays what was shown, without the credits that they have earned since.
    if (changes) {
      reprice(order);
    }
    enter(order, 'waitingForPayment', clock.now());
  },

  /** A later booking takes the place of an earlier one: a pickup's fee is due once at most. */
  book(order: Order, booking: Booking) {
    if (order.state !== 'pickupMissed' && isDeepStrictEqual(order.booking, booking)) {
      return;
    }
    if (!BOOKABLE.includes(order.state)) {
      throw notAtHome();
    }
    if (order.lines.every(line => keptUnitsOf(line) === line.quantity)) {
      throw new Refusal(409, 'ORD023', 'You are keeping everything in this box.');
    }
    for (const line of order.lines) {
      line.keptQuantity = keptUnitsOf(line);
    }
    order.booking = booking;
    reprice(order);
    enter(order, booking.kind === 'pickup' ? 'pendingPickup' : 'pendingDropOff', clock.now());
  },

  reportMissedPickup(order: Order) {
    if (order.state === 'pendingPickup') {
      enter(order, 'pickupMissed', clock.now());
    } else if (order.state !== 'pickupMissed') {
      throw new Refusal(409, 'ORD024', 'No pickup is waiting for this box.');
    }
  },
});

export type Returns = ReturnType<typeof createReturns>;
