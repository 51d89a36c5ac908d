import type { FeedbackBody, ItemFeedback } from '@/api/records/orders';
import { priceOf, toCents } from '../../../service/world/orders/figures';
import { keptUnitsOf, type Order } from '../../../service/world/orders/order';
import type { World } from '../../../service/world/world';
import type { Shopper } from './shoppers';

const ORDER = /\/(api\/shop\/order\/v2|shop\/sales\/orders\/v1)$/;

const toUnits = (items: readonly ItemFeedback[]) =>
  items.map(({ keptQuantity }) => keptQuantity).join();

/** Whose token it is, expired or not. */
const readCustomerId = (authorization: string | null): unknown => {
  const claims = authorization?.split('.')[1];
  return claims && JSON.parse(Buffer.from(claims, 'base64url').toString()).sub;
};

/**
 * Reads every request as it leaves the phone, also one that never arrives, and holds it against:
 *
 * - One accepted tap sends at most one order, and one Klarna token at most one authorisation.
 * - Nothing is sent for another account: no order of theirs, and none of their cards or sizes.
 * - A finished order was charged exactly its last `totalDue`, for the quantities that the service last
 *   accepted. Where two sends overtook one another, the phone's last one counts as well.
 */
export const openBooks = (world: World, shoppers: readonly Shopper[]) => {
  const faults = new Set<string>();
  const unusedTaps = new Map(shoppers.map(shopper => [shopper, 0]));
  const tokens = new Set<string>();
  const lastSent = new Map<string, string>();
  const lastAccepted = new Map<string, string>();
  let running = 0;

  const countTaps = (shopper: Shopper, change: number) => {
    const left = (unusedTaps.get(shopper) ?? 0) + change;
    unusedTaps.set(shopper, Math.max(0, left));
    if (left < 0) {
      faults.add(`${shopper.email} sent an order that no tap asked for`);
    }
  };

  const checkOwner = (sender: Shopper, request: string) => {
    const orders = [...world.orders.placed, ...world.intents.values()];
    const words = new Set(decodeURIComponent(request).split(/["/?&= ]/));
    for (const { account, cardIds, sizeIds } of shoppers.filter(other => other !== sender)) {
      const orderIds = orders.filter(order => order.account === account).map(({ id }) => id);
      if ([...orderIds, ...cardIds, ...sizeIds].some(id => words.has(id))) {
        faults.add(`${sender.email} sent what is another's: ${request}`);
      }
    }
  };

  const read = (url: string, { headers, body }: RequestInit = {}) => {
    const id = readCustomerId(new Headers(headers).get('authorization'));
    const sender = shoppers.find(({ account }) => account.user._id === id);
    if (!sender) {
      return;
    }
    checkOwner(sender, `${url} ${body ?? ''}`);
    if (ORDER.test(url)) {
      countTaps(sender, -1);
    } else if (url.endsWith('/klarna/authorize/v1')) {
      const token: string = JSON.parse(String(body)).authorizationToken;
      if (tokens.has(token)) {
        faults.add(`${token} was sent twice`);
      }
      tokens.add(token);
    } else if (url.endsWith('/order-feedback/v2')) {
      const { orderId, items }: FeedbackBody = JSON.parse(String(body));
      lastSent.set(orderId, toUnits(items));
    }
  };

  const send = globalThis.fetch;
  const tap = jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => {
    read(String(url), init);
    running += 1;
    return send(url, init).finally(() => {
      running -= 1;
    });
  });

  const { giveFeedback } = world.returns;
  jest.spyOn(world.returns, 'giveFeedback').mockImplementation((order, items) => {
    giveFeedback(order, items);
    if (items.length > 0) {
      lastAccepted.set(order.id, toUnits(items));
    }
  });

  const checkCharge = ({ id, lines, figures }: Order) => {
    const paid = world.ledger.centsPaidFor(id);
    const kept = lines.map(keptUnitsOf).join();
    const value = lines.reduce(
      (sum, line) => sum + toCents(priceOf(line.item)) * keptUnitsOf(line),
      0,
    );
    if (paid !== toCents(figures.totalDue) || value !== toCents(figures.itemsPrice)) {
      faults.add(`${id} paid ${paid} cents for items of ${value}: ${JSON.stringify(figures)}`);
    }
    if (kept !== lastAccepted.get(id) && kept !== lastSent.get(id)) {
      faults.add(`${id} paid for ${kept} units instead of ${lastAccepted.get(id)}`);
    }
  };

  return {
    /** The phone has taken a tap on the order button, be it a double one. */
    acceptTap: (shopper: Shopper) => countTaps(shopper, 1),
    getIsRequestRunning: () => running > 0,
    /** What is wrong, once the orders have run their course. */
    close() {
      tap.mockRestore();
      for (const order of world.orders.placed) {
        if (
          order.state === 'completed' &&
          shoppers.some(({ account }) => account === order.account)
        ) {
          checkCharge(order);
        }
      }
      return [...faults];
    },
  };
};
