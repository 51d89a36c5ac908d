/*
 * Lists the items that people kept from their orders, for themselves and for visitors of their
 * profile. The first two routes start from the signed-in customer's kept items joined with today's
 * stock, one giving them by page and the other by search. The profile route reduces the kept items
 * to size ids, adds those worn in the person's looks, and turns one page of ids back into lines.
 */
import type { ClosetItemRecord } from '@/api/records/closet';
import type { Page } from '@/api/records/common';
import type { OrderItemRecord } from '@/api/records/orders';
import { type Route, readQuery, route, signedIn } from '../../http/route';
import type { Account } from '../../world/accounts';
import { showKeptItems } from '../../world/orders/showOrder';
import { findSize } from '../../world/shop';
import { getIsOpenTo } from '../../world/social/follows';
import { showProduct, type World } from '../../world/world';
import { pageAfterLast } from '../paging';
import { pageByNumber, showLines } from './show';

/**
 * The id that the shop knows an order line by: productItemId first, then itemId, and an empty
 * string if the line has neither.
 */
const sizeOf = ({ productItemId, itemId }: OrderItemRecord) => productItemId ?? itemId ?? '';

/** What a customer kept of their boxes, the latest first, with today's stock. */
const listKept = (world: World, account: Account): OrderItemRecord[] =>
  showKeptItems(world, account).map(kept => {
    const product = findSize(world.shop, sizeOf(kept));
    // A size that the shop no longer has stays in the list, but with stock, wish and maximum left
    // undefined.
    const { stock, wish, maxQuantity } = product ? showProduct(world, account, product) : {};
    // The fresh values come after the spread, so they win over any that the order line carried.
    return { ...kept, stock, wish, maxItemQuantity: maxQuantity };
  });

/** What a person kept, and what they wear in their looks. */
const listWorn = (world: World, userId: string) => {
  // An unknown person has no kept items, yet looks under that id still count.
  const account = world.accounts.findById(userId);
  const kept = account ? listKept(world, account).map(sizeOf) : [];
  const worn = world.looks.flatMap(({ user, item }) =>
    user?._id === userId && item?._id ? [item._id] : [],
  );
  // The set drops repeats and keeps the first place of each id: kept a, b and worn b, c give a, b,
  // c.
  return [...new Set([...kept, ...worn])];
};

export const keptRoutes: readonly Route[] = [
  route(
    'GET /api/shop/closet/kept-items/v1',
    (call): Page<OrderItemRecord> & { pagination?: object } => {
      const kept = listKept(call.world, signedIn(call));
      const { items, next } = pageByNumber(kept, readQuery(call, 'pagination[page]'));
      // The pagination field is there only when another page follows, in step with isLast.
      return { data: items, isLast: !next, ...(next && { pagination: { page: next } }) };
    },
  ),
  route('GET /api/sales/item/kept/v1', (call): { data: OrderItemRecord[] } => {
    const text = readQuery(call, 'query').trim().toLowerCase();
    // Brand and description are searched as one text, so a query may run from the end of one into
    // the start of the other. A blank query finds everything.
    const found = listKept(call.world, signedIn(call)).filter(({ description, brandName }) =>
      `${brandName ?? ''} ${description ?? ''}`.toLowerCase().includes(text),
    );
    // These go by their size's id, as a cart's lines do, whose quantities they must not overwrite.
    return {
      data: found.map(({ quantity: _ordered, keptQuantity: _kept, ...item }) => ({
        ...item,
        id: sizeOf(item),
      })),
    };
  }),
  route('GET /api/customer/user-profile/closet/:user/v1', (call): Page<ClosetItemRecord> => {
    const { world, account, values } = call;
    // A profile that is not open to this visitor gives an empty page, not a refusal.
    const worn = getIsOpenTo(world, account, values.user) ? listWorn(world, values.user) : [];
    const { data, isLast } = pageAfterLast(call, worn, String);
    // isLast comes from the page of ids. The number of lines cannot tell it, since showLines
    // leaves out sizes that are gone.
    return { ...showLines(call, data), isLast };
  }),
];
