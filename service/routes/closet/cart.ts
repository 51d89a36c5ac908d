import type {
  ClosetAnswer,
  ClosetItemRecord,
  GuestCartLine,
  GuestClosetBody,
  GuestClosetItemRecord,
} from '@/api/records/cart';
import type { LinkedPage, Page } from '@/api/records/common';
import type { OrderItemRecord } from '@/api/records/order';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, readQuery, route, signedIn } from '../../http/route';
import { showProduct } from '../../world/world';

type LineBody = { productItemId: string; newProductItemId: string; quantity: number };

const cartOf = (call: Call) => call.world.cart(signedIn(call));

const findProduct = ({ world }: Call, id = '') => {
  const product = world.shop.products.find(({ _id }) => _id === id);
  if (!product) {
    throw new Refusal(404, 'CRT001', 'This item is gone.');
  }
  return product;
};

const show = (call: Call, ids: readonly string[]): ClosetAnswer => ({
  data: ids.map(id => {
    const item = showProduct(call.world, call.account, findProduct(call, id));
    return { item, quantity: item.quantity };
  }),
});

export const cartRoutes: readonly Route[] = [
  route('GET /api/shop/cart/v1', call => show(call, cartOf(call).list(false))),
  route('POST /api/shop/cart/item/v1', (call): ClosetAnswer => {
    const { productItemId = '', quantity = 1 } = readBody<LineBody>(call);
    cartOf(call).add(findProduct(call, productItemId), quantity);
    return show(call, [productItemId]);
  }),
  route('PUT /api/shop/cart/item/v1', (call): ClosetAnswer => {
    const { productItemId = '', newProductItemId, quantity = 1 } = readBody<LineBody>(call);
    const cart = cartOf(call);
    if (!newProductItemId) {
      cart.set(findProduct(call, productItemId), quantity);
      return show(call, [productItemId]);
    }
    cart.set(findProduct(call, newProductItemId), cart.lines.get(productItemId)?.quantity ?? 1);
    cart.remove(productItemId);
    return show(call, [newProductItemId]);
  }),
  route('DELETE /api/shop/cart/item/v1', call => {
    cartOf(call).remove(readQuery(call, 'productItemId'));
    return {};
  }),
  route('DELETE /api/shop/cart/v1', call => {
    cartOf(call).clear();
    return {};
  }),
  route('POST /api/shop/cart/item/multi/v1', call => {
    const cart = cartOf(call);
    for (const { productItemId, quantity } of readBody<{ data: GuestCartLine[] }>(call).data ??
      []) {
      cart.add(findProduct(call, productItemId), quantity);
    }
    return {};
  }),

  route('POST /api/shop/cart/item/move/v1', call => {
    cartOf(call).move(readBody<LineBody>(call).productItemId ?? '', true);
    return {};
  }),
  route('POST /api/shop/wishlist/item/move/v1', call => {
    cartOf(call).move(readBody<LineBody>(call).productItemId ?? '', false);
    return {};
  }),
  route('DELETE /api/shop/wishlist/item/v1', call => {
    cartOf(call).remove(readQuery(call, 'productItemId'));
    return {};
  }),
  route(
    'GET /api/shop/wishlist/v1',
    (call): LinkedPage<ClosetItemRecord> => ({
      ...show(call, cartOf(call).list(true)),
      isLast: true,
    }),
  ),

  route(
    'GET /api/shop/closet/kept-items/v1',
    (): Page<OrderItemRecord> => ({
      data: [],
      isLast: true,
    }),
  ),
  route('GET /api/sales/item/kept/v1', (): { data: OrderItemRecord[] } => ({ data: [] })),
  route(
    'GET /api/customer/user-profile/closet/:user/v1',
    (): Page<ClosetItemRecord> => ({
      data: [],
      isLast: true,
    }),
  ),
  route('POST /api/closet-item/for-guest', (call): { data: GuestClosetItemRecord[] } => ({
    data: (readBody<GuestClosetBody>(call).data ?? []).map(({ itemId }) => ({
      closetItemId: itemId,
      item: findProduct(call, itemId),
    })),
  })),

  route('POST /api/shop/cart/ambassador/cleanup/v1', () => []),
];
