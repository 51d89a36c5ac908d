import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { endFirstLook } from '@/hooks/core/firstLook';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { gates } from '@/state/shell/gates';
import { aCustomer, type CustomerRecord } from '../service/builders/aCustomer';
import type { RoutePath } from '../service/http/paths';
import { eventually, startApp } from './startApp';

/** The real navigation, for a customer who shops for women. */
export const openSearch = async (customer?: Partial<CustomerRecord>, services?: ReactNode) => {
  const app = await startApp({
    signedInAs: aCustomer({ feedPreference: 'for-women', ...customer }),
  });
  app.store.dispatch(gates.creators.setIsSplashVisible(false));
  endFirstLook();
  render(<NavigationRoot>{services}</NavigationRoot>, { wrapper: app.wrapper });
  const bodies = (route: RoutePath) => app.service.requestsTo(route).map(({ body }) => body);
  return {
    ...app,
    bodies,
    /** Waits until this is the latest body that the route has got. */
    sent: (route: RoutePath, body: unknown) =>
      eventually(() => expect(bodies(route).at(-1)).toEqual(body)),
  };
};

/** Presses an option of the sheet in front. Some have their count behind the name. */
export const tick = async (name: string) =>
  fireEvent.press(
    await screen.findByRole('checkbox', { name: new RegExp(`^${name}( \\(\\d+\\))?$`) }),
  );
