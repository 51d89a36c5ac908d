import type { ClosetAnswer } from '@/api/records/closet';
import type { Call } from '../../http/route';
import { findSize } from '../../world/shop';
import { showProduct } from '../../world/world';

const PAGE_SIZE = 20;

/** These sizes as the lines of a list, without those that the shop no longer has. */
export const showLines = ({ world, account }: Call, ids: readonly string[]): ClosetAnswer => ({
  data: ids.flatMap(id => {
    const product = findSize(world.shop, id);
    const item = product && showProduct(world, account, product);
    return item ? [{ item, quantity: item.quantity }] : [];
  }),
});

/** One page of a list, and the number of the next if there is one. */
export const pageByNumber = <Item>(all: readonly Item[], asked: string) => {
  const page = Number(asked) || 1;
  const end = page * PAGE_SIZE;
  return { items: all.slice(end - PAGE_SIZE, end), next: end < all.length ? page + 1 : undefined };
};
