import type { ClosetItemRecord } from '@/api/records/cart';
import type { ProductRecord } from '@/api/records/product';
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
    /** A product as its buyer sees it: with what they have of it. */
    show(product: FlatProductRecord): ProductRecord {
      const line = lines.get(product._id);
      return line ? { ...product, quantity: line.quantity, wish: line.isWish } : product;
    },
    list(products: readonly FlatProductRecord[], isWish: boolean): ClosetItemRecord[] {
      return [...lines].reverse().flatMap(([id, line]) => {
        const product = products.find(({ _id }) => _id === id);
        return product && line.isWish === isWish
          ? [{ item: this.show(product), quantity: line.quantity }]
          : [];
      });
    },
  };
};

export type Cart = ReturnType<typeof createCart>;
