// What the walks on damaged answers have in common, in the browser and on the phones.
import { routesWithNoAuthRequired } from '../../src/routes/access';
import type { RouteName } from '../../src/routes/names';
import { getExample } from '../routes/routes';
import type { Scene } from '../routes/scene';

/** The app starts anew after so many routes: a store that has it all asks for less. */
export const ROUTES_PER_START = 40;

/** A complete customer, a creator, and one with a box at home. */
const CUSTOMERS = ['ann@mivo.test', 'cleo@mivo.test', 'bea@mivo.test'];

export const getEmailFor = (seed: number) => CUSTOMERS[seed % CUSTOMERS.length];

/** Those of the routes that this customer can open and leave. */
export const listWalked = (routes: readonly RouteName[], isGuest: boolean) =>
  routes.filter(name => {
    const { isForGuests, startsWith, staysOpen } = getExample(name);
    const isOpen = isGuest ? routesWithNoAuthRequired.has(name) : !isForGuests;
    return isOpen && !startsWith && !staysOpen;
  });

/** The persisted state of a guest's cart. The app has to ask for the products behind its lines. */
export const aGuestCart = ({ world, productId }: Scene) => {
  const ids = [productId, ...world.shop.products.slice(-3).map(({ _id }) => _id)];
  const lines = ids.map(id => [id, { productId: id, quantity: 1, source: [] }]);
  return { '@state/guestProducts': { data: Object.fromEntries(lines) } };
};
