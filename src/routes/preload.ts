import type { RouteName } from './names';

const loaders = new Map<RouteName, () => Promise<unknown>>();

/** src/navigation registers each route's loader here, so that screens need not import it. */
export const registerScreenLoader = (name: RouteName, load: () => Promise<unknown>) => {
  loaders.set(name, load);
};

/** Loads the code of a screen ahead of its use. A failure shows when the screen is opened. */
export const preloadScreen = async (name: RouteName) => {
  try {
    await loaders.get(name)?.();
  } catch {}
};
