import type { Page } from '@playwright/test';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';

type Fiber = {
  ref?: NavigationContainerRef<ParamListBase> | null;
  child?: Fiber | null;
  sibling?: Fiber | null;
};

/** The app's navigation container, as a handle into the page. */
export const findNavigator = (page: Page) =>
  page.evaluateHandle(() => {
    const root = Object.entries<Fiber>(Object(document.getElementById('root')));
    const waiting = [root.find(([key]) => key.startsWith('__reactContainer$'))?.[1]];
    while (waiting.length > 0) {
      const fiber = waiting.pop();
      if (fiber?.ref?.getRootState) {
        return fiber.ref;
      }
      waiting.push(...[fiber?.sibling, fiber?.child].flatMap(next => next ?? []));
    }
    throw new Error('The app has no navigation yet');
  });

/** No function gets into the page: one that does nothing takes its place there. */
const FUNCTION = '[function]';

const markFunctions = (value: unknown): unknown => {
  if (typeof value === 'function') {
    return FUNCTION;
  }
  return value?.constructor === Object
    ? Object.fromEntries(Object.entries(value).map(([key, item]) => [key, markFunctions(item)]))
    : value;
};

/** Opens a screen as the app's own code does, for tests that are not about the way there. */
export const openRoute = async (page: Page, name: string, params?: object) =>
  (await findNavigator(page)).evaluate(
    (navigator, [routeName, marked, mark]) => {
      const revive = (value: unknown) => {
        for (const [key, item] of Object.entries(typeof value === 'object' ? (value ?? {}) : {})) {
          Reflect.set(Object(value), key, item === mark ? () => {} : revive(item));
        }
        return value;
      };
      navigator.navigate(routeName, marked ? Object(revive(marked)) : undefined);
    },
    [name, markFunctions(params), FUNCTION] as const,
  );
