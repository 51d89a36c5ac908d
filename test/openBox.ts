/*
 * Opens the checkout's app for a customer whose order has already arrived, and lets a test read
 * and fill in the feedback on it. `deliver` puts the order into the service's world. It runs as
 * the seed of `openCheckout`, or with `isLoaded` false only after that has returned, when the app
 * has started without the order.
 */
import { act } from '@testing-library/react-native';
import { navigator } from '@/routes/service';
import { feedback } from '@/state/returns/feedback';
import { giveCard } from '../service/world/payments/seed';
import { sizesOf } from '../service/world/shop';
import { openCheckout } from './openCheckout';

export const ORDER = { orderId: 'o1' };
/**
 * In the order of `units` in `deliver`. The two shirts are one line of the order, so they share an
 * id.
 */
export const [DRESS, SHIRT, TOTE] = ['o1-item-1', 'o1-item-2', 'o1-item-3'] as const;

export const FETCH_ORDER = 'GET /shop/sales/user-orders/o1/v1';
export const SEND_FEEDBACK = 'POST /api/sales/order-feedback/v2';

type Options = { paymentMethodCode?: 'cc' | 'cc-instant' | 'klarna'; isLoaded?: boolean };

/** The real navigation for a customer with a box at home: a dress, two shirts and a tote. */
export const openBox = async ({ paymentMethodCode, isLoaded = true }: Options = {}) => {
  const deliver: NonNullable<NonNullable<Parameters<typeof openCheckout>[0]>['seed']> = (
    world,
    account,
  ) => {
    // Each family gives its first size; one without sizes would give no line and shift the item
    // ids.
    const units = { 'tilda-wrap-dress': 1, 'cloud-poplin-shirt': 2, 'market-tote': 1 };
    const lines = Object.entries(units).flatMap(([family, quantity]) =>
      sizesOf(world.shop, family)
        .slice(0, 1)
        .map(item => ({ item, quantity })),
    );
    const source = giveCard(world, account, { id: 'c1' })._id;
    // Stopped before the order is placed and moved on; nothing here starts the clock again.
    world.clock.stop();
    world.orders.skipTo(
      world.orders.place(account, { id: 'o1', lines, source, paymentMethodCode }),
      'withCustomer',
    );
  };
  const app = await openCheckout({ seed: isLoaded ? deliver : () => {} });
  const { service, store, account } = app;
  if (!isLoaded) {
    deliver(service.world, account);
  }
  return {
    ...app,
    box: service.world.orders.find(account, 'o1'),
    stored: () => feedback.selectors.selectState(store.getState()).feedback,
    /** As if the customer had decided to keep so many units of each item. */
    decide: (units: Readonly<Record<string, number>>) =>
      act(() => {
        for (const [closetId, keptQuantity] of Object.entries(units)) {
          // Only 0 kept units count as returned: keeping one of the two shirts gives `returned`
          // false and `keptQuantity` 1.
          const answers = { returned: keptQuantity === 0, keptQuantity };
          store.dispatch(feedback.creators.giveFeedback({ closetId, feedback: answers }));
        }
      }),
  };
};

/** The routes of the main stack, the lowest first. */
export const stack = () =>
  navigator.getRootState()?.routes[0]?.state?.routes.map(({ name }) => name);
