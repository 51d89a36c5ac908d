/*
 * Reads and replaces the sizes of an item that a signed-in customer waits for, kept per account
 * under the item's sku.
 */
import type { ProductSizeRecord } from '@/api/records/catalogue';
import { Refusal } from '../../http/refusal';
import { type Route, readBody, route, signedIn } from '../../http/route';
import { sizesOf } from '../../world/shop';

export const waitListRoutes: readonly Route[] = [
  route(
    'GET /api/customer/notification/wait-list/:sku/v2',
    ({ world, account, values }): { sizes: ProductSizeRecord[] } => {
      // A guest, or a customer with no entry for this sku, gets an empty list and no refusal.
      const ids = (account && world.shop.waitList(account).get(values.sku)) ?? [];
      return { sizes: ids.map(id => ({ id })) };
    },
  ),
  route('POST /api/customer/notification/wait-list/v1', call => {
    const { shop } = call.world;
    const waitList = shop.waitList(signedIn(call));
    const { sizelessSku = '', sizes = [] } = readBody<{
      sizelessSku: string;
      sizes: { itemId: string }[];
    }>(call);
    const known = sizesOf(shop, sizelessSku).map(({ _id }) => _id);
    const ids = sizes.map(({ itemId }) => itemId);
    // One unknown size refuses the whole request before anything is stored. An empty list passes,
    // so it clears the earlier choice.
    if (!ids.every(id => known.includes(id))) {
      throw new Refusal(404, 'PR404', 'This item is gone.');
    }
    // This replaces the earlier sizes and does not add to them.
    waitList.set(sizelessSku, ids);
    return {};
  }),
];
