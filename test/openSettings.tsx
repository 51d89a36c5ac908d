/*
 * Signs in a customer, gives the service an account with the same details, and draws the real
 * navigation with the splash already gone. The account is added before the drawing, so that a
 * refetch made by a screen can find it. After a save, a test can compare the bodies that the
 * service got with the user that the store now holds.
 */
import { render, screen } from '@testing-library/react-native';
import { endFirstLook } from '@/hooks/core/firstLook';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { auth } from '@/state/account/auth';
import { gates } from '@/state/shell/gates';
import { aCustomer, type CustomerRecord } from '../service/builders/aCustomer';
import { eventually, startApp } from './startApp';

export const SAVE_PROFILE = 'PUT /api/user/me/v2';
export const REFUSED = { status: 400, body: { message: 'Not today' } };

/** The real navigation for a customer, who stands on the Feed. */
export const openSettings = async (customer: Partial<CustomerRecord> = {}) => {
  const user = aCustomer(customer);
  const app = await startApp({ signedInAs: user });
  const { store, service } = app;
  const account = service.world.accounts.add({ ...user });
  store.dispatch(gates.creators.setIsSplashVisible(false));
  endFirstLook();
  render(<NavigationRoot />, { wrapper: app.wrapper });
  return {
    ...app,
    account,
    // Reads the store at each call, so it gives the present user and not the one who signed in.
    user: () => auth.selectors.selectUser(store.getState()),
    /** Waits until the screen's refetch of the customer has come back. */
    refetched: () =>
      eventually(() => expect(auth.selectors.selectLoading(store.getState())).toBe(false)),
    saved: () => service.bodiesOf(SAVE_PROFILE),
  };
};

export const saveButton = () => screen.getByRole('button', { name: 'Save' });
