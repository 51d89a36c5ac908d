import { aCustomer } from '../../../service/builders/aCustomer';
import { annsAddresses, giveCard } from '../../../service/world/payments/seed';
import { sizesOf } from '../../../service/world/shop';
import type { World } from '../../../service/world/world';

export const PASSWORD = 'welcome1';

/** No two like the same things, so a size tells whose cart it was meant for. */
const TASTES = {
  ida: ['tilda-wrap-dress', 'cloud-poplin-shirt'],
  joy: ['noor-slip-dress', 'harbour-stripe-knit'],
};

/** Two customers, each with some credits, two good cards, one that is declined, and two boxes at home. */
export const addShoppers = (world: World) =>
  Object.entries(TASTES).map(([name, families]) => {
    const user = aCustomer({
      ...{ _id: name, email: `${name}@shop.test`, name, gender: 'female', phoneVerified: true },
      ...{ totalCredits: 25, credit: 5, residences: annsAddresses() },
    });
    const account = world.accounts.add(user, PASSWORD);
    const cardIds = ['0341', '1111', '4242'].map(
      last4 => giveCard(world, account, { id: `${name}-card-${last4}`, last4 })._id,
    );
    const sizes = families.flatMap(family =>
      sizesOf(world.shop, family)
        .filter(({ stock = 3 }) => stock >= 3)
        .slice(0, 1),
    );
    for (const quantity of [2, 3]) {
      const lines = sizes.map(item => ({ item, quantity }));
      world.orders.skipTo(
        world.orders.place(account, { lines, source: cardIds.at(-1) }),
        'withCustomer',
      );
    }
    return { email: user.email, account, cardIds, sizeIds: sizes.map(({ _id }) => _id) };
  });

export type Shopper = ReturnType<typeof addShoppers>[number];
