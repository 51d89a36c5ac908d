import type { Residence } from '@/api/records/account';
import type { Account } from '../accounts';
import { sizesOf } from '../shop';
import type { World } from '../world';

/** The second has one full name, as older addresses do: Klarna asks for its parts. */
export const annsAddresses = (): Residence[] => [
  {
    ...{ name: 'Ann', surname: 'Marlowe', area: '412 Juniper Lane', street: 'Apt 3' },
    ...{ city: 'Austin', state: 'TX', postalCode: '78701', shipping: true, billing: true },
  },
  {
    ...{ name: 'Ann Marlowe', area: '88 Harbor View Road' },
    ...{ city: 'Portland', state: 'ME', postalCode: '04101', shipping: false, billing: false },
  },
];

/** Saves a card that is good for years as the customer's default one. */
export const giveCard = (
  { wallets }: World,
  account: Account,
  { id, brand = 'visa', last4 = '4242' }: { id?: string; brand?: string; last4?: string } = {},
) => {
  const year = (new Date().getFullYear() + 3) % 100;
  const cardToken = ['tok', brand, last4, 8, year].join('_');
  return wallets.add(account, { cardToken, postalCode: '78701' }, id);
};

/** Puts one unit of a product into the cart, in a size that is in stock. */
export const putInCart = ({ shop, cart }: World, account: Account, family = 'tilda-wrap-dress') => {
  const size = sizesOf(shop, family).find(({ stock }) => stock !== 0);
  if (!size) {
    throw new Error(`The shop has no ${family} in stock`);
  }
  cart(account).add(size, 1);
};

export const seedCards = (world: World) => {
  for (const name of ['ann', 'bea', 'cleo']) {
    const account = world.accounts.find(`${name}@mivo.test`);
    if (account) {
      giveCard(world, account, { id: `${name}-card` });
    }
  }
};
