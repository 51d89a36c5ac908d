import type { PaymentMethodCode } from '@/api/records/payments';
import { newId } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import type { Account } from '../accounts';
import type { CartItem } from '../cart';
import type { Clock } from '../clock';
import { giveCreditsBack, priceLines, takeCredits, toCents } from './figures';
import type { Ledger } from './ledger';
import { chargeKept, checkCard, ORDER_STEP, step } from './life';
import { enter, type Order, type OrderStatus } from './order';

const FIRST_NUMBER = 10_231;

const ENDED: readonly Order['state'][] = ['completed', 'cancelled'];
const CANCELLABLE: readonly Order['state'][] = ['unpaid', 'new', 'stylistApproval', 'OPSFailed'];

/** What a customer can try again after a declined card, by the order's state. */
const RETRIES: Partial<Record<Order['state'], typeof checkCard>> = {
  OPSFailed: checkCard,
  returnConfirmedFailed: chargeKept,
};

export type NewOrder = {
  lines: readonly CartItem[];
  paymentMethodCode?: PaymentMethodCode;
  /** The saved card that pays. */
  source?: string;
  customBoxId?: string;
  /** For seeds and tests. */
  id?: string;
};

const declined = () => new Refusal(402, 'ORD025', 'Your card was declined.');

/** The shop's orders. No timer moves them: `catchUp` does, before each request is answered. */
export const createOrders = (clock: Clock, ledger: Ledger) => {
  /** The newest first, like `placed`. */
  const all: Order[] = [];
  const placed: Order[] = [];

  const of = (account: Account) => placed.filter(order => order.account === account);

  const draft = (account: Account, given: NewOrder): Order => {
    const { lines, paymentMethodCode = 'cc', source, customBoxId, id = newId('order') } = given;
    if (lines.length === 0) {
      throw new Refusal(409, 'ORD001', 'Your cart is empty.');
    }
    const residences = account.user.residences ?? [];
    const order: Order = {
      ...{ id, account, paymentMethodCode, source, customBoxId },
      number: FIRST_NUMBER + all.length,
      state: 'unpaid',
      since: clock.now(),
      timeline: {},
      // Copies of the products, so that later prices don't change the order.
      lines: lines.map(({ item, quantity }, index) => ({
        id: `${id}-item-${index + 1}`,
        item: { ...item },
        quantity,
      })),
      figures: priceLines(lines, account.user),
      shippingAddress: residences.find(({ shipping }) => shipping) ?? residences[0],
    };
    all.unshift(order);
    return order;
  };

  const confirm = (order: Order) => {
    if (order.state === 'cancelled') {
      throw new Refusal(409, 'ORD010', 'This order was cancelled.');
    }
    if (order.state === 'unpaid') {
      const paysAtOnce = order.paymentMethodCode !== 'cc';
      if (paysAtOnce && !ledger.settle(order, toCents(order.figures.totalDue))) {
        throw declined();
      }
      // Another order may have used the credits since the draft. The end settles the difference.
      order.figures = priceLines(order.lines, order.account.user);
      takeCredits(order.account.user, order.figures);
      enter(order, 'new', clock.now());
      placed.unshift(order);
    }
    return order;
  };

  const retry = (order: Order) => {
    const next = RETRIES[order.state]?.(order, ledger);
    if (next) {
      enter(order, next, clock.now());
    }
  };

  return {
    /** The placed orders of all customers, the newest first. */
    placed: placed as readonly Order[],
    /** A customer's placed orders, the newest first, and those of them that have not ended. */
    of,
    activeOf: (account: Account) => of(account).filter(({ state }) => !ENDED.includes(state)),
    /** Also an unpaid one. Refuses another customer's. */
    find(account: Account, id: string) {
      const order = all.find(other => other.id === id && other.account === account);
      if (!order) {
        throw new Refusal(404, 'ORD404', 'There is no such order.');
      }
      return order;
    },

    /** An order that waits for its payment of `figures.totalDue`. Nothing else changes yet. */
    draft,
    /** Places a draft, once. Every method but "cc" is charged now. The cart is the caller's. */
    confirm,
    place: (account: Account, given: NewOrder) => confirm(draft(account, given)),
    cancel(order: Order) {
      if (order.state === 'cancelled') {
        return;
      }
      if (!CANCELLABLE.includes(order.state)) {
        throw new Refusal(409, 'ORD011', 'It is too late to cancel this order.');
      }
      if (order.state !== 'unpaid') {
        ledger.settle(order, 0);
        giveCreditsBack(order.account.user, order.figures);
      }
      enter(order, 'cancelled', clock.now());
    },

    setCard(order: Order, source: string) {
      if (order.paymentMethodCode !== 'cc' && !RETRIES[order.state]) {
        throw new Refusal(409, 'ORD012', 'This order is already paid.');
      }
      if (ENDED.includes(order.state)) {
        throw new Refusal(409, 'ORD012', 'This order has ended.');
      }
      order.source = source;
    },
    /** Tries a declined card again. Does nothing for an order that waits for no money. */
    collect(order: Order) {
      retry(order);
      if (RETRIES[order.state]) {
        throw declined();
      }
    },
    /** For when the customer's default card changes: it pays what another card left unpaid. */
    retryWithCard(account: Account, source: string) {
      for (const order of of(account).filter(({ state }) => RETRIES[state])) {
        order.source = source;
        retry(order);
      }
    },

    /** Moves every order as far as the clock has gone. */
    catchUp() {
      for (const order of placed) {
        let moves = true;
        while (moves && order.since + ORDER_STEP <= clock.now()) {
          moves = step(order, ledger, order.since + ORDER_STEP);
        }
      }
    },
    /** For seeds and tests: takes one order to a later state now, or `pace` milliseconds a step. */
    skipTo(order: Order, state: OrderStatus, pace = 0) {
      while (order.state !== state) {
        clock.advance(pace);
        if (!step(order, ledger, clock.now())) {
          throw new Error(`An order does not get from ${order.state} to ${state} by itself`);
        }
      }
      return order;
    },
  };
};

export type Orders = ReturnType<typeof createOrders>;
