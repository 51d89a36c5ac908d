import type { FlatProductRecord } from '../builders/aProduct';
import { Refusal } from '../http/refusal';

type Line = { quantity: number; isWish: boolean };
export type CartItem = { item: FlatProductRecord; quantity: number };

/** The most units of a size that one order can hold. */
export const limitOf = ({ stock = Infinity, maxQuantity = 5 }: FlatProductRecord) =>
  Math.min(stock, maxQuantity);

const check = (product: FlatProductRecord, quantity: number) => {
  if (product.stock === 0) {
    throw new Refusal(409, 'CRT003', 'This item is out of stock.');
  }
  if (!Number.isInteger(quantity) || quantity < 1 || quantity > limitOf(product)) {
    throw new Refusal(409, 'CRT008', 'There are not that many of this item.');
  }
};

/** A customer's cart and wish list: a size stands on one of them. A refused change changes nothing. */
export const createCart = () => {
  /** In the order in which they came to their list. */
  const lines = new Map<string, Line>();

  const put = (id: string, line: Line) => {
    lines.delete(id);
    lines.set(id, line);
  };
  const find = (id: string) => {
    const line = lines.get(id);
    if (!line) {
      throw new Refusal(404, 'CRT002', 'This item is not in your cart.');
    }
    return line;
  };
  const unitsOf = (id: string) => {
    const line = lines.get(id);
    return line && !line.isWish ? line.quantity : 0;
  };
  const set = (product: FlatProductRecord, quantity: number) => {
    check(product, quantity);
    const line = { quantity, isWish: false };
    if (unitsOf(product._id) > 0) {
      lines.set(product._id, line);
    } else {
      put(product._id, line);
    }
  };
  /** The ids in the cart, the latest first, or on the wish list, the latest last. */
  const list = (isWish: boolean) => {
    const ids = [...lines].flatMap(([id, line]) => (line.isWish === isWish ? [id] : []));
    return isWish ? ids : ids.reverse();
  };
  const remove = (id: string, isWish = false) => {
    if (lines.get(id)?.isWish === isWish) {
      lines.delete(id);
    }
  };

  return {
    lines: lines as ReadonlyMap<string, Line>,
    list,
    set,
    remove,
    add: (product: FlatProductRecord, quantity: number) =>
      set(product, unitsOf(product._id) + quantity),
    /** Takes in a guest's cart, all or nothing. A guest may have asked for more than the limit. */
    addAll(items: readonly CartItem[]) {
      for (const { item, quantity } of items) {
        check(item, Math.min(quantity, limitOf(item)));
      }
      for (const { item, quantity } of items) {
        set(item, Math.min(unitsOf(item._id) + quantity, limitOf(item)));
      }
    },
    /** A line's units join those of another size. */
    swap(id: string, product: FlatProductRecord) {
      const quantity = find(id).quantity + (id === product._id ? 0 : unitsOf(product._id));
      check(product, quantity);
      lines.delete(id);
      put(product._id, { quantity, isWish: false });
    },
    moveToWish: (id: string) => put(id, { ...find(id), isWish: true }),
    /** With as many of the wished units as can be had. */
    moveToCart: (product: FlatProductRecord) =>
      set(product, Math.min(find(product._id).quantity, limitOf(product))),
    /** Straight onto the wish list, whatever the stock: for seeds and tests. */
    wish: (id: string, quantity = 1) => put(id, { quantity, isWish: true }),
    clear() {
      for (const id of list(false)) {
        remove(id);
      }
    },
  };
};

export type Cart = ReturnType<typeof createCart>;
