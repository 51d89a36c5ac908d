import type { ParamListBase } from '@react-navigation/native';
import type { ComponentType, ReactNode } from 'react';

type ScreenProps<Options> = {
  name: string;
  component: ComponentType;
  options?: Options | ((screen: { route: { params?: object } }) => Options);
  /** Screens of one name are told apart by this; without one, a name returns to its screen. */
  getId?: (screen: { params?: ParamListBase[string] }) => string | undefined;
};

/** What React Navigation's `createNavigatorFactory` makes of one of our navigators. */
export type NavigatorPair<Options = object> = {
  Navigator: ComponentType<{ screenOptions?: Options; children: ReactNode }>;
  Screen: ComponentType<ScreenProps<Options>>;
};
