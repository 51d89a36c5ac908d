import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { endFirstLook } from '@/hooks/core/firstLook';
import type { RouteName } from '@/routes/names';
import { navigator } from '@/routes/service';
import { Blank } from './navigation';
import { startApp } from './startApp';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

type Options = Parameters<typeof startApp>[0] & {
  /** Prepares the app before anything is drawn. */
  before?: (app: Awaited<ReturnType<typeof startApp>>) => unknown;
};

/** Opens the first of these screens over a blank Feed: for those that close, or open one another. */
export const openOverFeed = async (
  screens: Partial<Record<RouteName, ComponentType>>,
  { before, ...options }: Options = {},
) => {
  const app = await startApp(options);
  await before?.(app);
  endFirstLook();
  const opened: unknown[] = [];
  const view = render(
    <NavigationContainer ref={navigator} onUnhandledAction={({ payload }) => opened.push(payload)}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        {Object.entries({ Feed: Blank, ...screens }).map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: app.wrapper },
  );
  await act(async () => navigator.navigate(Object.keys(screens)[0] ?? 'Feed'));
  return {
    ...app,
    ...view,
    /** What was asked for and is not among the screens. */
    opened,
    getRoutes: () => navigator.getRootState()?.routes.map(({ name }) => name),
  };
};
