/*
 * Works out what a creator's box contains, whether it can still be ordered, and how it looks to a
 * given customer. Nothing about availability is stored: it is derived from the placed orders and
 * the clock on each call, and ordering, the box's description and the creator's profile share that
 * one calculation. The code here only reads the world, so placing an order is left to the caller.
 */
import type { CustomBoxRecord } from '@/api/records/orders';
import type { UserRecord } from '@/api/records/social';
import { Refusal } from '../../http/refusal';
import type { Account } from '../accounts';
import type { CartItem } from '../cart';
import { listProducts, sizesOf } from '../shop';
import type { World } from '../world';
import { priceLines } from './figures';

/** A creator's box: the products of one of the shop's collections, one unit of each. */
export type Box = {
  id: string;
  shareName: string;
  name: string;
  description: string;
  creatorId: string;
  collectionId: string;
  /** How many there are. Without it there is no limit. */
  quantity?: number;
  /** Orders by people who have no account here. */
  otherOrders: number;
  /** Milliseconds since 1970. */
  endsAt?: number;
};

const collectionOf = ({ shop }: World, box: Box) =>
  shop.collections.find(({ id }) => id === box.collectionId);

/**
 * Products come in the shop's order, not the collection's. A box whose collection is gone has no
 * products.
 */
const productsOf = (world: World, box: Box) => {
  const families = collectionOf(world, box)?.productIds ?? [];
  return listProducts(world.shop).filter(({ sizelessSku }) => families.includes(sizelessSku));
};

/**
 * Cancelled orders don't count, so cancelling frees a unit and lets the customer order the box
 * again. With a quantity of 50, 48 other orders and 2 placed here, the count is 50 and the box is
 * unavailable. It also stops being available at the very millisecond of `endsAt`. A null account
 * matches no order, so a visitor has never ordered.
 */
const standingOf = ({ orders, clock }: World, account: Account | null, box: Box) => {
  const own = orders.placed.filter(
    ({ customBoxId, state }) => customBoxId === box.id && state !== 'cancelled',
  );
  const ordersCount = box.otherOrders + own.length;
  return {
    ordersCount,
    wasOrdered: own.some(order => order.account === account),
    isAvailable: ordersCount < (box.quantity ?? Infinity) && clock.now() < (box.endsAt ?? Infinity),
  };
};

export const findBox = ({ boxes }: World, isWanted: (box: Box) => boolean) => {
  const box = boxes.find(isWanted);
  if (!box) {
    throw new Refusal(404, 'CB404', 'This box is gone.');
  }
  return box;
};

/** What an order of the box holds, in the customer's sizes where they are in stock. Or a refusal. */
export const linesOfBox = (world: World, account: Account, boxId: string): CartItem[] => {
  const box = findBox(world, ({ id }) => id === boxId);
  const { wasOrdered, isAvailable } = standingOf(world, account, box);
  // This comes before the availability check, so a customer who took the last unit hears that they
  // have ordered, not that the box is gone.
  if (wasOrdered) {
    throw new Refusal(409, 'CB001', 'You have already ordered this box.');
  }
  if (!isAvailable) {
    throw new Refusal(409, 'CB002', 'This box can no longer be ordered.');
  }
  // Without any sizes on the account this is empty, and each product is then taken as listed.
  const worn = (account.user.clothingSizes ?? []).flatMap(({ value }) => value);
  // Only a stock of exactly 0 rules a size out; a missing stock counts as available. Where no worn
  // size is left, the listed product goes in, so each product still gives one line.
  return productsOf(world, box).map(product => ({
    item:
      sizesOf(world.shop, product.sizelessSku).find(
        ({ size = '', stock }) => stock !== 0 && worn.includes(size),
      ) ?? product,
    quantity: 1,
  }));
};

/** The box's own facts, and its records before they are shown to a customer. */
export const describeBox = (world: World, account: Account | null, box: Box) => {
  const { ordersCount, wasOrdered, isAvailable } = standingOf(world, account, box);
  const products = productsOf(world, box);
  const looks = world.looks.filter(({ user }) => user?._id === box.creatorId);
  // The price is computed with no credits, and only `itemsPrice` is used, so it holds neither tax
  // nor discount.
  const facts: CustomBoxRecord = {
    _id: box.id,
    ...{ name: box.name, description: box.description, quantity: box.quantity },
    ...{ ordersCount, wasOrdered },
    boxCover: collectionOf(world, box)?.image ?? undefined,
    totalPrice: priceLines(
      products.map(item => ({ item, quantity: 1 })),
      {},
    ).itemsPrice,
    sizes: ['XS', 'S', 'M', 'L', 'XL'],
    shareLink: `https://mivo.test/get-my-box/${box.shareName}`,
    status: isAvailable ? 'available' : 'unavailable',
    active: isAvailable,
    ...(box.endsAt && { expiredAt: new Date(box.endsAt).toISOString() }),
  };
  // The customers are the first people other than the creator, not those who ordered: at most
  // three, and no more than there are orders.
  return {
    facts,
    products,
    looks,
    creator: world.people.find(({ _id }) => _id === box.creatorId),
    customers: world.people
      .filter(({ _id }) => _id !== box.creatorId)
      .slice(0, Math.min(3, ordersCount)),
  };
};

/** What a creator's profile says of their box. */
export const showBoxOf = (
  world: World,
  account: Account | null,
  personId: string,
): Partial<UserRecord> => {
  const box = world.boxes.find(({ creatorId }) => creatorId === personId);
  if (!box) {
    return {};
  }
  const { wasOrdered, isAvailable } = standingOf(world, account, box);
  return {
    customBoxId: box.id,
    customBoxStatus: isAvailable ? 'available' : 'unavailable',
    customBoxWasOrdered: wasOrdered,
  };
};
