/*
 * Tests the cart and the wish list in all weathers: adding, changing, moving, swapping, removing
 * and clearing. The rows share one stocked shop, and `shop` turns the changes that a row names
 * into the full picture of units, wishes and price. `seen` builds that picture from the app's
 * store and `held` from the service. The helpers that make the actions look at the store when they
 * are called, so what they send depends on what the step before left there.
 */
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
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';
import { CART_ITEM, cartOf, type Sizes, shopper, stockShop } from '../closet';
import { type Row, testInAllWeathers, type WeatherApp } from './weather';

/**
 * Goes beside the data, as the second argument, and only with adding and updating. Removing,
 * moving and clearing are sent without it.
 */
const RETRY = { retry: true };

/** Each row has sizes of its own, so that the storm can mix them. */
const SHOP: Sizes = {
  ...{ a: {}, b: {}, c: { inCart: 1 }, d: { inCart: 3 }, e: { inCart: 2 } },
  ...{ f: { wished: 1 }, g: { wished: 1 }, h: { inCart: 1 }, i: {}, j: {} },
};
/**
 * Makes an entry for each size in SHOP, with 0 where there is no count, so that pictures from
 * different sources have the same keys.
 */
const countUnits = (count: (id: string) => number | undefined) =>
  Object.fromEntries(Object.keys(SHOP).map(id => [id, count(id) ?? 0]));
/**
 * c 1, d 3, e 2 and h 1, the others 0: seven units, or $350.
 */
const START = countUnits(id => SHOP[id]?.inCart);

/** The units in the cart, what they cost at $50 each, and the wish list. */
const shop = (changed: Readonly<Record<string, number>>, wish: readonly string[] = ['f', 'g']) => {
  // `changed` holds new amounts, not differences. `shop({ a: 1 })` gives eight units and $400;
  // `shop({ d: 0 })` drops three and gives $200.
  const cart = { ...START, ...changed };
  return { cart, wish, price: 50 * Object.values(cart).reduce((sum, units) => sum + units, 0) };
};

const { selectIsInCart, selectHasItems, selectLoading } = closetCart.selectors;
const { selectPricedCart, selectIsCurrent, selectTotal } = orderPrecalculation.selectors;

/**
 * A size can have a quantity in productSize without being in the cart, so that number counts only
 * for what the cart lists. An empty cart costs 0 without a calculation. While the total is out of
 * date the price is undefined, which equals no expected price.
 */
const seen = (state: AppState) => ({
  cart: countUnits(id =>
    selectIsInCart(state, id) ? productSize.selectors.selectQuantity(state, id) : 0,
  ),
  wish: [...closetWish.selectors.selectItems(state)].sort(),
  price: !selectHasItems(state) ? 0 : selectIsCurrent(state) ? selectTotal(state) : undefined,
});
/**
 * The counts name every size, so they replace START completely and the price follows from what the
 * service holds. `list(false)` is the cart and `list(true)` the wish list.
 */
const held = (app: WeatherApp) => {
  const { list, lines } = cartOf(app);
  const inCart = list(false);
  return shop(
    countUnits(id => (inCart.includes(id) ? lines.get(id)?.quantity : 0)),
    list(true).sort(),
  );
};

/** As the summary does: the cart is priced when it is opened, and when it changes. */
const keepPriced = ({ store }: WeatherApp) => {
  let priced: string | undefined;
  let wasLoading = false;
  store.subscribe(() => {
    const cart = selectPricedCart(store.getState());
    const isLoading = !!selectLoading(store.getState());
    // Due when the cart differs from the one noted last, or when a load of the cart begins. A load
    // that merely goes on does not ask again.
    const isDue = cart !== priced || (isLoading && !wasLoading);
    // Noted before the dispatch below, which can call this listener again before it returns: with
    // the old values the same cart would be due once more.
    [priced, wasLoading] = [cart, isLoading];
    if (cart && isDue && selectHasItems(store.getState())) {
      store.dispatch(orderPrecalculation.creators.fetch({ data: cart }));
    }
  });
};

const CLOSET: Pick<Row, 'customer' | 'prepare' | 'read' | 'readRoute' | 'seen' | 'held'> = {
  customer: shopper,
  prepare: app => {
    stockShop(app, SHOP);
    keepPriced(app);
  },
  read: [closetCart.creators.fetch(), closetWish.creators.fetch()],
  readRoute: 'GET /api/shop/cart/v1',
  seen,
  held,
};

// As the screens do: they change what they show, and add what is not in the cart.
const { selectQuantity } = productSize.selectors;
/**
 * `quantity` is the new total, not an addition: b is added with 1, and the next step, finding it
 * in the cart, updates it to 2. After d was removed, the same helper adds it anew.
 */
const setTo =
  (productId: string, quantity: number) =>
  ({ store }: WeatherApp) => {
    const { creators } = selectIsInCart(store.getState(), productId) ? updateProduct : addToCart;
    return [creators.fetch({ data: { productId, quantity } }, RETRY)];
  };
const swap =
  (productId: string, newProductId: string) =>
  ({ store }: WeatherApp) => {
    const state = store.getState();
    // Units of both sizes end up under the new one. Here h has 1 and i has 0, so i gets 1.
    const quantity = selectQuantity(state, productId) + selectQuantity(state, newProductId);
    const data = { productId, newProductId, quantity };
    // Without the old size in the cart there is nothing to swap, and no action is given.
    return selectIsInCart(state, productId) ? [updateProduct.creators.fetch({ data }, RETRY)] : [];
  };
/** The row fades while the request runs. */
const leave =
  (slice: LeavingSlice, productId: string) =>
  ({ store }: WeatherApp) => {
    const line = { data: { productId } };
    // Both lists are searched because the same helper takes items out of the cart and off the wish
    // list.
    const lists = [closetCart, closetWish].flatMap(list =>
      list.selectors.selectItems(store.getState()),
    );
    return lists.includes(productId)
      ? [slice.creators.fetch(line), slice.creators.animationEnded(line)]
      : [];
  };

testInAllWeathers([
  {
    ...CLOSET,
    name: 'an item is added, and taken back',
    act: setTo('a', 1),
    route: `POST ${CART_ITEM}`,
    next: leave(removeFromCart, 'a'),
    expected: shop({ a: 1 }),
    expectedNext: shop({}),
  },
  {
    ...CLOSET,
    name: 'an item is added twice',
    act: setTo('b', 1),
    route: `POST ${CART_ITEM}`,
    next: setTo('b', 2),
    expected: shop({ b: 1 }),
    expectedNext: shop({ b: 2 }),
  },
  {
    ...CLOSET,
    name: 'a quantity is changed, and changed again',
    act: setTo('c', 2),
    route: `PUT ${CART_ITEM}`,
    next: setTo('c', 3),
    expected: shop({ c: 2 }),
    expectedNext: shop({ c: 3 }),
  },
  {
    ...CLOSET,
    name: 'an item is removed, and added anew',
    act: leave(removeFromCart, 'd'),
    route: `DELETE ${CART_ITEM}`,
    next: setTo('d', 1),
    expected: shop({ d: 0 }),
    expectedNext: shop({ d: 1 }),
  },
  {
    ...CLOSET,
    name: 'an item is put on the wish list',
    act: leave(moveToWish, 'e'),
    route: 'POST /api/shop/cart/item/move/v1',
    expected: shop({ e: 0 }, ['e', 'f', 'g']),
  },
  {
    ...CLOSET,
    name: 'an item is moved into the cart',
    act: leave(moveToCart, 'f'),
    route: 'POST /api/shop/wishlist/item/move/v1',
    expected: shop({ f: 1 }, ['g']),
  },
  {
    ...CLOSET,
    name: 'a wish is given up',
    act: leave(removeFromWish, 'g'),
    route: 'DELETE /api/shop/wishlist/item/v1',
    expected: shop({}, ['f']),
  },
  {
    ...CLOSET,
    name: 'another size is chosen, and more of it',
    act: swap('h', 'i'),
    route: `PUT ${CART_ITEM}`,
    next: setTo('i', 2),
    expected: shop({ h: 0, i: 1 }),
    expectedNext: shop({ h: 0, i: 2 }),
  },
  {
    ...CLOSET,
    name: 'the cart is emptied, and something else is added',
    // The ids are taken from the cart as it is at that moment. The expected picture needs explicit
    // zeros, since `shop({})` would still count the seven units of START; adding j then makes $50.
    act: ({ store }) => [
      clearCart.creators.fetch(closetCart.selectors.selectItems(store.getState())),
    ],
    route: 'DELETE /api/shop/cart/v1',
    next: setTo('j', 1),
    expected: shop(countUnits(() => 0)),
    expectedNext: shop({ ...countUnits(() => 0), j: 1 }),
  },
]);
