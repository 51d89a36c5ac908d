/*
 * Serves the cart and the wish list, which are two sides of one cart object per account, told
 * apart by a flag. A handler reads the ids from the body or query, turns an id into a product
 * where the shop must still have it, changes the cart, and then answers with lines built afresh
 * from the world. The route for guests is the exception: it reads the shop's products and no cart.
 */
import type {
  ClosetAnswer,
  ClosetItemRecord,
  GuestCartLine,
  GuestClosetBody,
  GuestClosetItemRecord,
} from '@/api/records/closet';
import type { LinkedPage } from '@/api/records/common';
import type { SourceFrame } from '@/api/records/posts';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, readQuery, route, signedIn } from '../../http/route';
import { listBarredItems } from '../../world/cartRules';
import { noteLead } from '../../world/credits/postStats';
import { tellOfAddedItem } from '../../world/live/room';
import { findSize } from '../../world/shop';
import { pageByNumber, showLines } from './show';

type LineBody = { productItemId: string; newProductItemId: string; quantity: number };

/**
 * The cart belongs to the signed-in account, so a handler that calls this needs one.
 */
const cartOf = (call: Call) => call.world.cart(signedIn(call));
const readId = (call: Call) => readBody<LineBody>(call).productItemId ?? '';

/**
 * Handlers call this while they build the arguments of a cart method, so a missing size is refused
 * before the cart changes.
 */
const findProduct = ({ world }: Call, id: string) => {
  const product = findSize(world.shop, id);
  if (!product) {
    throw new Refusal(404, 'CRT001', 'This item is gone.');
  }
  return product;
};

/** A route that answers nothing but that it is done. */
const change = (path: Parameters<typeof route>[0], run: (call: Call) => void) =>
  route(path, call => {
    // What run returns is dropped, so a cart method may return anything without it reaching the
    // customer.
    run(call);
    return {};
  });

export const cartRoutes: readonly Route[] = [
  route('GET /api/shop/cart/v1', call => showLines(call, cartOf(call).list(false))),
  route('POST /api/shop/cart/item/v1', (call): ClosetAnswer => {
    // The size is looked up first, so one that is gone leaves no line, message or lead behind.
    const product = findProduct(call, readId(call));
    // A missing quantity counts as 1, but a 0 that is sent stays 0.
    cartOf(call).add(product, readBody<LineBody>(call).quantity ?? 1);
    const { source } = readBody<{ source: SourceFrame[] }>(call);
    tellOfAddedItem(call, product, source);
    noteLead(call.world, { account: signedIn(call), productId: readId(call) }, source);
    // Answers with the added line alone, not the whole cart. It is built after the add, so that it
    // shows the cart as it now stands.
    return showLines(call, [readId(call)]);
  }),
  route('PUT /api/shop/cart/item/v1', (call): ClosetAnswer => {
    const { newProductItemId, quantity = 1 } = readBody<LineBody>(call);
    // A new id means a change of size: the line is swapped and the quantity in the body is not
    // used. Without one, the quantity of the same size is set, or 1 if none was sent.
    if (newProductItemId) {
      cartOf(call).swap(readId(call), findProduct(call, newProductItemId));
    } else {
      cartOf(call).set(findProduct(call, readId(call)), quantity);
    }
    return showLines(call, [newProductItemId ?? readId(call)]);
  }),
  change('DELETE /api/shop/cart/item/v1', call =>
    cartOf(call).remove(readQuery(call, 'productItemId')),
  ),
  change('DELETE /api/shop/cart/v1', call => cartOf(call).clear()),
  route('POST /api/shop/cart/ambassador/cleanup/v1', call => {
    // The ids are gathered in full before the first move, so moving items cannot disturb the list
    // being walked.
    const ids = listBarredItems(call.world, signedIn(call)).map(({ item }) => item._id);
    // The method is passed without its cart, so it must work without `this`. It also gets the
    // index and the array from forEach as further arguments.
    ids.forEach(cartOf(call).moveToWish);
    return ids;
  }),

  route('GET /api/shop/wishlist/v1', (call): LinkedPage<ClosetItemRecord> => {
    // The flag picks the side: true lists the wishes, false the cart. With 45 wishes, page 2 holds
    // the 21st to the 40th and next is 3, while page 3 holds the last five and has no next.
    const { items, next } = pageByNumber(cartOf(call).list(true), readQuery(call, 'page'));
    return { ...showLines(call, items), ...(next && { nextPageParams: `page=${next}` }) };
  }),
  change('POST /api/shop/cart/item/move/v1', call => cartOf(call).moveToWish(readId(call))),
  change('POST /api/shop/wishlist/item/move/v1', call =>
    cartOf(call).moveToCart(findProduct(call, readId(call))),
  ),
  change('DELETE /api/shop/wishlist/item/v1', call =>
    cartOf(call).remove(readQuery(call, 'productItemId'), true),
  ),

  route('POST /api/closet-item/for-guest', (call): { data: GuestClosetItemRecord[] } => {
    const ids = (readBody<GuestClosetBody>(call).data ?? []).map(({ itemId }) => itemId);
    // Filtering the shop's products gives them in the shop's order, not in the order asked. Ids it
    // does not know are left out, and one asked for twice comes once.
    const known = call.world.shop.products.filter(({ _id }) => ids.includes(_id));
    return { data: known.map(item => ({ closetItemId: item._id, item })) };
  }),
  change('POST /api/shop/cart/item/multi/v1', call => {
    const { data = [] } = readBody<{ data: GuestCartLine[] }>(call);
    // All the lines are looked up before addAll runs. If the second of three is gone, the request
    // is refused and none of the three is added.
    cartOf(call).addAll(
      data.map(({ productItemId, quantity }) => ({
        item: findProduct(call, productItemId),
        quantity,
      })),
    );
  }),
];
