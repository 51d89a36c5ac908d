import { toCents } from './figures';
import type { Ledger } from './ledger';
import { enter, type Order, type OrderStatus } from './order';

/** Milliseconds that an order spends in each state from which it moves on by itself. */
export const ORDER_STEP = 10_000;

/** A saved card is only checked before the box leaves, and charged at the end. */
export const checkCard = (order: Order, ledger: Ledger): OrderStatus =>
  order.paymentMethodCode !== 'cc' || ledger.accepts(order) ? 'readyToShip' : 'OPSFailed';

/** What was paid at the start is refunded as far as it is more than what is due. */
export const chargeKept = (order: Order, ledger: Ledger): OrderStatus =>
  ledger.settle(order, toCents(order.figures.totalDue)) ? 'completed' : 'returnConfirmedFailed';

/** In any other state an order waits for the customer, or has ended. */
const NEXT: Partial<Record<Order['state'], OrderStatus | typeof checkCard>> = {
  new: 'stylistApproval',
  stylistApproval: checkCard,
  readyToShip: 'shipped',
  shipped: 'withCustomer',
  waitingForPayment: chargeKept,
  pendingPickup: 'inTransit',
  pendingDropOff: 'inTransit',
  inTransit: 'backInOPS',
  backInOPS: 'returnConfirmed',
  returnConfirmed: chargeKept,
};

/** Moves the order one state on. False where it does not move by itself. */
export const step = (order: Order, ledger: Ledger, time: number) => {
  const next = NEXT[order.state];
  if (next) {
    enter(order, typeof next === 'function' ? next(order, ledger) : next, time);
  }
  return next !== undefined;
};
