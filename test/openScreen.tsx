import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { endFirstLook } from '@/hooks/core/firstLook';
import type { RouteName } from '@/routes/names';
import { navigator } from '@/routes/service';
import { startApp } from './startApp';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

type Options = Parameters<typeof startApp>[0] & {
  /** The route on which the screen stands. */
  route?: RouteName;
  params?: object;
  /** Routes that really open over the screen, with nothing on them. */
  blankRoutes?: readonly RouteName[];
  /** Those of the blank routes that lie under the screen, from the bottom up. */
  over?: readonly RouteName[];
  /** Prepares the app before the screen is drawn. */
  before?: (app: Awaited<ReturnType<typeof startApp>>) => void;
};

/** Draws something as a screen of the running app. What it opens is listed, not drawn. */
export const openScreen = async (
  screen: ReactElement,
  { route = 'Feed', params, blankRoutes = [], over, before, ...options }: Options = {},
) => {
  const app = await startApp(options);
  before?.(app);
  endFirstLook();
  const opened: { name: string; params?: object }[] = [];
  const view = render(
    <NavigationContainer
      ref={navigator}
      initialState={over && { routes: [...over, route].map(name => ({ name })) }}
      onUnhandledAction={({ payload }) => opened.push(payload as (typeof opened)[number])}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name={route} initialParams={params}>
          {() => screen}
        </Stack.Screen>
        {blankRoutes.map(name => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: app.wrapper },
  );
  return { ...app, ...view, opened };
};
