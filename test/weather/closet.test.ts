import { closetCart } from '@/state/closet/closetCart';
import { closetWish } from '@/state/closet/closetWish';
import { productSize } from '@/state/closet/productSize';
import {
  addToCart,
  clearCart,
  type LeavingSlice,
  moveToCart,
  moveToWish,
  removeFromCart,
  removeFromWish,
  updateProduct,
} from '@/state/closet/requests';
import type { AppState } from '@/state/kit';
import { CART_ITEM, cartOf, type Sizes, shopper, stockShop } from '../closet';
import { type Row, testInAllWeathers, type WeatherApp } from './weather';

const RETRY = { retry: true };

const { selectQuantity } = productSize.selectors;

/** The units in the cart, and the wish list. */
const seen = (state: AppState) => ({
  cart: Object.fromEntries(
    closetCart.selectors.selectItems(state).map(id => [id, selectQuantity(state, id)]),
  ),
  wish: closetWish.selectors.selectItems(state),
});
const held = (app: WeatherApp) => {
  const { list, lines } = cartOf(app);
  return {
    cart: Object.fromEntries(list(false).map(id => [id, lines.get(id)?.quantity])),
    wish: list(true),
  };
};

const inCart = (cart: Record<string, number>, wish: readonly string[] = []) => ({ cart, wish });

const base = (
  sizes: Sizes,
): Pick<Row, 'customer' | 'prepare' | 'read' | 'readRoute' | 'seen' | 'held'> => ({
  customer: shopper,
  prepare: app => stockShop(app, sizes),
  read: [closetCart.creators.fetch(), closetWish.creators.fetch()],
  readRoute: 'GET /api/shop/cart/v1',
  seen,
  held,
});

const A = { data: { productId: 'a' } };
const add = () => [addToCart.creators.fetch({ data: { productId: 'a', quantity: 1 } }, RETRY)];
const setTo = (quantity: number) => () => [
  updateProduct.creators.fetch({ data: { productId: 'a', quantity } }, RETRY),
];
/** The row fades while the request runs. */
const leave = (slice: LeavingSlice) => () => [
  slice.creators.fetch(A),
  slice.creators.animationEnded(A),
];

testInAllWeathers([
  {
    ...base({ a: {}, b: { inCart: 1 } }),
    name: 'an item is added, and taken back',
    act: add,
    route: `POST ${CART_ITEM}`,
    next: leave(removeFromCart),
    expected: inCart({ a: 1, b: 1 }),
    expectedNext: inCart({ b: 1 }),
  },
  {
    ...base({ a: {}, b: { inCart: 1 } }),
    name: 'an item is added twice',
    act: add,
    route: `POST ${CART_ITEM}`,
    next: setTo(2),
    expected: inCart({ a: 1, b: 1 }),
    expectedNext: inCart({ a: 2, b: 1 }),
  },
  {
    ...base({ a: { inCart: 1 }, b: { inCart: 1 } }),
    name: 'a quantity is changed, and changed again',
    act: setTo(2),
    route: `PUT ${CART_ITEM}`,
    next: setTo(3),
    expected: inCart({ a: 2, b: 1 }),
    expectedNext: inCart({ a: 3, b: 1 }),
  },
  {
    ...base({ a: { inCart: 3 }, b: { inCart: 1 } }),
    name: 'an item is removed, and added anew',
    act: leave(removeFromCart),
    route: `DELETE ${CART_ITEM}`,
    next: add,
    expected: inCart({ b: 1 }),
    expectedNext: inCart({ a: 1, b: 1 }),
  },
  {
    ...base({ a: { inCart: 2 }, b: { inCart: 1 } }),
    name: 'an item is put on the wish list',
    act: leave(moveToWish),
    route: 'POST /api/shop/cart/item/move/v1',
    expected: inCart({ b: 1 }, ['a']),
  },
  {
    ...base({ a: { wished: 1 }, b: { inCart: 1 } }),
    name: 'an item is moved into the cart',
    act: leave(moveToCart),
    route: 'POST /api/shop/wishlist/item/move/v1',
    expected: inCart({ a: 1, b: 1 }),
  },
  {
    ...base({ a: { wished: 1 }, b: { inCart: 1 } }),
    name: 'a wish is given up',
    act: leave(removeFromWish),
    route: 'DELETE /api/shop/wishlist/item/v1',
    expected: inCart({ b: 1 }),
  },
  {
    ...base({ a: {}, b: { inCart: 1 } }),
    name: 'the cart is emptied, and something else is added',
    act: () => [clearCart.creators.fetch(['b'])],
    route: 'DELETE /api/shop/cart/v1',
    next: add,
    expected: inCart({}),
    expectedNext: inCart({ a: 1 }),
  },
]);
