import { fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { endFirstLook } from '@/hooks/core/firstLook';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { navigator } from '@/routes/service';
import { gates } from '@/state/shell/gates';
import { aCustomer, type CustomerRecord } from '../service/builders/aCustomer';
import type { RoutePath } from '../service/http/paths';
import { eventually, startApp } from './startApp';

// Only the search's own screens are drawn.
jest.mock('@/screens/feed/Feed', () => () => null);
jest.mock('@/navigation/lazyScreens', () =>
  require('./eagerScreens').eagerScreens((name: string) => [`search/${name}`]),
);

/** The real navigation, for a customer who shops for women. */
export const openSearch = async (customer?: Partial<CustomerRecord>) => {
  const app = await startApp({
    signedInAs: aCustomer({ feedPreference: 'for-women', ...customer }),
  });
  app.store.dispatch(gates.creators.setIsSplashVisible(false));
  endFirstLook();
  render(<NavigationRoot />, { wrapper: app.wrapper });
  return {
    ...app,
    /** Waits until this is the latest body that the route has got. */
    sent: (route: RoutePath, body: unknown) =>
      eventually(() => expect(app.bodiesOf(route).at(-1)).toEqual(body)),
  };
};

/** Presses something in the sheet in front, or on the screen when no sheet is open. */
const pressRole = async (role: string, name: string | RegExp) => {
  const find = () => {
    const sheet = screen.queryAllByTestId('Sheet')[(navigator.getRootState()?.index ?? 0) - 1];
    return (sheet ? within(sheet) : screen).getByRole(role, { name });
  };
  fireEvent.press(await waitFor(find));
};

export const press = (name: string | RegExp) => pressRole('button', name);

/** Some options have their count behind the name. */
export const tick = (name: string) => pressRole('checkbox', new RegExp(`^${name}( \\(\\d+\\))?$`));
