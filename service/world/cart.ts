import type { FlatProductRecord } from '../builders/aProduct';
import { Refusal } from '../http/refusal';

type Line = { quantity: number; isWish: boolean };

/** A customer's cart and wish list: a size stands on one of them, the latest first. */
export const createCart = () => {
  const lines = new Map<string, Line>();

  return {
    lines: lines as ReadonlyMap<string, Line>,
    add(product: FlatProductRecord, quantity: number) {
      const line = lines.get(product._id);
      const held = line && !line.isWish ? line.quantity : 0;
      this.set(product, held + quantity);
    },
    set({ _id, stock = 0, maxQuantity = 5 }: FlatProductRecord, quantity: number) {
      if (stock === 0) {
        throw new Refusal(409, 'CRT003', 'This item is out of stock.');
      }
      if (quantity > Math.min(stock, maxQuantity)) {
        throw new Refusal(409, 'CRT008', 'There are not that many of this item.');
      }
      lines.set(_id, { quantity, isWish: false });
    },
    move(id: string, isWish: boolean) {
      const line = lines.get(id);
      lines.set(id, { quantity: line?.quantity ?? 1, isWish });
    },
    remove: (id: string) => lines.delete(id),
    clear() {
      for (const [id, { isWish }] of lines) {
        if (!isWish) {
          lines.delete(id);
        }
      }
    },
    /** The ids on the cart or on the wish list, the latest first. */
    list: (isWish: boolean) =>
      [...lines].reverse().flatMap(([id, line]) => (line.isWish === isWish ? [id] : [])),
  };
};

export type Cart = ReturnType<typeof createCart>;
