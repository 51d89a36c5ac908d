/*
 * Signs in a host with streaming enabled, has the service bring them an order of two dresses, and
 * draws the given screens in one stack over a blank first route. The order has to be in the store
 * before anything is drawn, so the setup waits for it. The returned helpers all work on this one
 * app: they add shows to the service's world, dispatch to its store and move the shared
 * `navigator`. The socket is a plain context value, which the test switches by drawing the tree
 * again.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { AppStateProvider } from '@/hooks/core/appState';
import { SocketContext } from '@/hooks/shell/socket';
import type { RouteName } from '@/routes/names';
import { navigate, navigator } from '@/routes/service';
import { activeOrders } from '@/state/orders/activeOrders';
import { aCustomer } from '../service/builders/aCustomer';
import { aPerson } from '../service/builders/aPerson';
import { aShow } from '../service/builders/aShow';
import { Blank } from './navigation';
import { eventually, startApp } from './startApp';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** A host with two items at home, p1 and p2, on the tabs. The given screens open in one stack. */
export const openHosting = async (screens: Partial<Record<RouteName, ComponentType>>) => {
  const host = aCustomer({ streamingEnabled: true });
  const app = await startApp({ signedInAs: host });
  const { store, service } = app;
  const { world } = service;
  // Takes the first product of each family that has stock. A family without one gives undefined,
  // and the check below then stops the setup with a clear error.
  const [p1, p2] = ['noor-slip-dress', 'tilda-wrap-dress'].map(family =>
    world.shop.products.find(({ sizelessSku, stock }) => sizelessSku === family && stock),
  );
  const account = world.accounts.find(host.email);
  if (!p1 || !p2 || !account) {
    throw new Error('The world lacks the host or the items');
  }
  const lines = [p1, p2].map(item => ({ item, quantity: 1 }));
  // Both items go into a single order, so the count awaited below is 1, not 2.
  world.orders.skipTo(world.orders.place(account, { lines }), 'withCustomer');
  store.dispatch(activeOrders.creators.fetch());
  await eventually(() => expect(activeOrders.selectors.selectTotalDocs(store.getState())).toBe(1));

  const connectManually = jest.fn();
  // Each call builds the same element types and keys, so a rerender keeps the navigation state and
  // changes only what readers of the socket context see. `SocialBottomNavigator` comes first and
  // is therefore the route the stack starts on; a test that passes its own replaces the blank one
  // but keeps that place.
  const draw = (isConnected: boolean) => (
    <AppStateProvider>
      <SocketContext value={{ isConnected, connectManually }}>
        <NavigationContainer ref={navigator}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            {Object.entries({ SocialBottomNavigator: Blank, ...screens }).map(([name, Screen]) => (
              <Stack.Screen key={name} name={name} component={Screen} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </SocketContext>
    </AppStateProvider>
  );
  render(draw(true), { wrapper: app.wrapper });

  return {
    ...app,
    p1,
    p2,
    connectManually,
    setConnected: (isConnected: boolean) => screen.rerender(draw(isConnected)),
    /** A published show of the host's with p1, which has not been started. */
    addShow(given: Parameters<typeof aShow>[0]) {
      // `given` is spread last, so a test can replace any of these fields, the products and the
      // status included.
      const show = aShow({
        user: aPerson({ _id: host._id }),
        status: 0,
        products: [{ id: p1._id }],
        liveChannel: { type: 'rtmp', options: { ingestUrl: 'rtmp://ingest.test/live/abc123' } },
        ...given,
      });
      world.shows.unshift(show);
      return show;
    },
    open: (...route: Parameters<typeof navigate>) => act(() => navigate(...route)),
    // `void` drops what the dispatch returns: given a promise, `act` would become asynchronous and
    // would have to be awaited.
    dispatch: (action: { type: string }) => act(() => void store.dispatch(action)),
    // The bottom of the stack comes first, so the screen in front is the last name.
    getRoutes: () => navigator.getRootState()?.routes.map(({ name }) => name),
    getParams: () => navigator.getCurrentRoute()?.params,
  };
};

export const REFUSAL = { status: 409, body: { message: 'Not now.' } };
