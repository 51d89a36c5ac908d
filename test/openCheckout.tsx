/*
 * Signs a customer in, fills that customer's account on the test service, loads five slices of
 * state, and only then draws the real navigation. The order matters: the seed comes before the
 * fetches, so their first answers can already hold the card and the cart, and `prepare` runs
 * between the two, so failures it sets up meet those fetches as well. The caller gets the app's
 * own handles back, along with the account and a wait to use after later fetches.
 */
import { render } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { usePaymentMethodsPrefetch } from '@/app/services/shell';
import { AppStateProvider } from '@/hooks/core/appState';
import { endFirstLook } from '@/hooks/core/firstLook';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { closetCart } from '@/state/closet/closetCart';
import { activeOrders } from '@/state/orders/activeOrders';
import { cards } from '@/state/payments/cards';
import { cartPaymentMethods, paymentMethods } from '@/state/payments/paymentMethods';
import { gates } from '@/state/shell/gates';
import { aCustomer, type CustomerRecord } from '../service/builders/aCustomer';
import type { Service } from '../service/startService';
import type { Account } from '../service/world/accounts';
import { annsAddresses, giveCard, putInCart } from '../service/world/payments/seed';
import type { World } from '../service/world/world';
import { noticeOf } from './notice';
import { eventually, startApp } from './startApp';

type Options = {
  customer?: Partial<CustomerRecord>;
  /** Gives the customer a card and a dress in the cart, when left out. */
  seed?: (world: World, account: Account) => void;
  /** Has the service fail from the start. */
  prepare?: (service: Service) => void;
};

/**
 * Draws nothing. It is a component because a hook has to run inside the tree, under the providers.
 */
const PaymentService = () => {
  usePaymentMethodsPrefetch();
  return null;
};

const seedCardAndCart = (world: World, account: Account) => {
  giveCard(world, account, { id: 'c1' });
  putInCart(world, account);
};

/** The real navigation for a customer who has finished the wizard and has been on the Cart tab. */
export const openCheckout = async ({ customer, seed = seedCardAndCart, prepare }: Options = {}) => {
  // `customer` is spread last and wins over the defaults: `{ name: 'Eve' }` changes the name and
  // leaves the phone verified.
  const user = aCustomer({
    ...{ name: 'Ann', gender: 'female', phoneVerified: true, isCardAuthorized: true },
    residences: annsAddresses(),
    ...customer,
  });
  const app = await startApp({ signedInAs: user });
  const { store, service } = app;
  // A shallow copy goes to the service, so replacing a top-level field on it leaves `user` as it
  // was.
  const account = service.world.accounts.add({ ...user });
  seed(service.world, account);
  prepare?.(service);

  const slices = [closetCart, activeOrders, cards, paymentMethods, cartPaymentMethods];
  for (const { creators } of slices) {
    store.dispatch(creators.fetch());
  }
  // Looks at the loading flags alone, not at the outcome, so a test that expects data or an error
  // must check for that itself.
  const settled = () =>
    eventually(() =>
      expect(slices.some(({ selectors }) => selectors.selectLoading(store.getState()))).toBe(false),
    );
  await settled();
  AppState.currentState = 'active';
  store.dispatch(gates.creators.setIsSplashVisible(false));
  endFirstLook();
  render(
    <AppStateProvider>
      <NavigationRoot>
        <PaymentService />
      </NavigationRoot>
    </AppStateProvider>,
    { wrapper: app.wrapper },
  );

  return {
    ...app,
    account,
    settled,
    notice: () => noticeOf(store),
  };
};
