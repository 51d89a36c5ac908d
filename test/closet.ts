import type { ProductRecord } from '@/api/records/catalogue';
import { closetCart } from '@/state/closet/closetCart';
import { productSize } from '@/state/closet/productSize';
import { aCustomer } from '../service/builders/aCustomer';
import { aProduct } from '../service/builders/aProduct';
import type { startApp } from './startApp';

type App = Pick<Awaited<ReturnType<typeof startApp>>, 'service' | 'store'>;

export const CART_ITEM = '/api/shop/cart/item/v1';

/** A failure that is not tried again, as one of the server's own would be. */
export const REFUSED = { status: 400, body: { code: 'CRT000' } };

/** The customer whose cart `stockShop` fills. */
export const shopper = aCustomer({ _id: 'shopper' });

/** A size by its id: `inCart` and `wished` are the shopper's units of it. */
export type Sizes = Record<string, Partial<ProductRecord> & { inCart?: number; wished?: number }>;

export const cartOf = ({ service: { world } }: App) =>
  world.cart(world.accounts.find(shopper.email) ?? world.accounts.add(shopper));

/** Puts sizes of one product into the service's shop. The lists have them in the given order. */
export const stockShop = (app: App, sizes: Sizes) => {
  const { products } = app.service.world.shop;
  const lines = Object.entries(sizes).map(([_id, { inCart, wished, ...fields }]) => {
    const product = aProduct({ _id, size: _id, sizelessSku: 'dress', ...fields });
    products.push(product);
    if (wished) {
      cartOf(app).wish(_id, wished);
    }
    return { product, inCart };
  });
  for (const { product, inCart } of lines.reverse()) {
    if (inCart) {
      // The stock may have run out since.
      cartOf(app).set({ ...product, stock: inCart, maxQuantity: inCart }, inCart);
    }
  }
};

/** The cart as the app has it, e.g. ["a×2", "b×1"]. */
export const readCart = ({ store }: App) =>
  closetCart.selectors
    .selectItems(store.getState())
    .map(id => `${id}×${productSize.selectors.selectQuantity(store.getState(), id)}`);
