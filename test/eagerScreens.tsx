import { existsSync } from 'node:fs';
import type { ComponentType } from 'react';

/**
 * Stands in for `navigation/lazyScreens`, whose dynamic imports Jest can't run. A route draws the
 * first of its folders under `src/screens` that exists, and nothing when none does.
 */
export const eagerScreens = (getFolders: (route: string) => (string | undefined)[]) => {
  const lazyScreen = (_load: unknown, route: string) => (props: object) => {
    const folder = getFolders(route)
      .map(path => `${__dirname}/../src/screens/${path}`)
      .find(existsSync);
    const Screen: ComponentType | undefined = folder && require(folder).default;
    return Screen ? <Screen {...props} /> : null;
  };
  return {
    lazyScreen,
    lazyScreens: (loaders: object) =>
      Object.fromEntries(Object.keys(loaders).map(route => [route, lazyScreen(null, route)])),
  };
};
