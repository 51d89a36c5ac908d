import { Refusal } from '../http/refusal';
import type { Account } from './accounts';
import { type CartItem, limitOf } from './cart';
import { findSize } from './shop';
import type { World } from './world';

/** What is in a customer's cart, the latest first. */
export const listCartItems = ({ cart, shop }: World, account: Account): CartItem[] =>
  cart(account)
    .list(false)
    .flatMap(id => {
      const item = findSize(shop, id);
      return item ? [{ item, quantity: cart(account).lines.get(id)?.quantity ?? 0 }] : [];
    });

/** Stock may have run out since an item was put into the cart. The app reads the nested code. */
export const checkStock = (items: readonly CartItem[]) => {
  if (items.some(({ item, quantity }) => quantity > limitOf(item))) {
    throw new Refusal(409, 'CLR003', 'Some of your items are out of stock.', { code: 'CLR003' });
  }
};

/** An ambassador's order may hold nothing that is reduced. */
export const listBarredItems = (world: World, account: Account) =>
  world.ambassadors.has(account.user._id)
    ? listCartItems(world, account).filter(({ item }) => item.specialPrice)
    : [];

export const checkAmbassadorCart = (world: World, account: Account) => {
  if (listBarredItems(world, account).length > 0) {
    throw new Refusal(409, 'CLR004', "Some of your items can't be part of an ambassador's order.");
  }
};
