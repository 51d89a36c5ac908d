/*
 * Reaches into the running app from a test, to open a screen, read the current route or dispatch
 * an action without going through the interface. Each of these first searches React's tree in the
 * page for the navigation container and the store. Parameters and actions are then copied over,
 * with functions swapped for a marker on the way and for empty functions on arrival, because
 * functions cannot be serialized.
 */
import type { Page } from '@playwright/test';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import type { Store } from 'redux';
import type { Driver } from '../test/routes/routes';

/**
 * The few fields of React's internal tree nodes that the search reads. They are no public
 * interface, so each is optional.
 */
type Fiber = {
  ref?: NavigationContainerRef<ParamListBase> | null;
  memoizedProps?: { store?: Store } | null;
  child?: Fiber | null;
  sibling?: Fiber | null;
};

/** The app's navigation container and its store, as a handle into the page. */
export const findApp = (page: Page) =>
  page.evaluateHandle(() => {
    // React stores its root node on the DOM element under a key with a random ending, so it is
    // found by its beginning. Without the element the list is empty, and the search ends in the
    // error below.
    const root = Object.entries<Fiber>(Object(document.getElementById('root')));
    const waiting = [root.find(([key]) => key.startsWith('__reactContainer$'))?.[1]];
    let store: Store | undefined;
    // Walks the tree depth first: the child is pushed last and so taken before the sibling. The
    // first store met on the way is kept, so its provider has to come before the container.
    while (waiting.length > 0) {
      const fiber = waiting.pop();
      store ??= fiber?.memoizedProps?.store;
      // The method sits on the ref object itself, which tells the navigation container from
      // components with ordinary refs.
      if (fiber?.ref?.getRootState) {
        return { navigator: fiber.ref, store };
      }
      waiting.push(...[fiber?.sibling, fiber?.child].flatMap(next => next ?? []));
    }
    throw new Error('The app has no navigation yet');
  });

export const getRoute = async (page: Page) =>
  (await findApp(page)).evaluate(({ navigator }) => navigator.getCurrentRoute()?.name);

/** No function gets into the page: one that does nothing takes its place there. */
const FUNCTION = '[function]';

/**
 * Descends into plain objects and leaves other values, such as arrays and dates, as they are: {
 * id: 3, onDone: f } becomes { id: 3, onDone: '[function]' }.
 */
const markFunctions = (value: unknown): unknown => {
  if (typeof value === 'function') {
    return FUNCTION;
  }
  return value?.constructor === Object
    ? Object.fromEntries(Object.entries(value).map(([key, item]) => [key, markFunctions(item)]))
    : value;
};

/**
 * Returns a handle, not a value, because the revived functions would be lost if the copy were sent
 * back to the test.
 */
const copyIntoPage = (page: Page, original?: object) =>
  page.evaluateHandle(
    ([marked, mark]) => {
      const revive = (value: unknown) => {
        // Strings are kept out, as their entries would be single characters, and null, which also
        // has the type "object", counts as empty.
        for (const [key, item] of Object.entries(typeof value === 'object' ? (value ?? {}) : {})) {
          Reflect.set(Object(value), key, item === mark ? () => {} : revive(item));
        }
        return value;
      };
      return revive(marked);
    },
    [markFunctions(original), FUNCTION],
  );

/** Opens a screen as the app's own code does, for tests that are not about the way there. */
export const openRoute = async (page: Page, name: string, params?: object) =>
  (await findApp(page)).evaluate(
    ({ navigator }, route) =>
      navigator.navigate(route.name, route.params ? Object(route.params) : undefined),
    { name, params: await copyIntoPage(page, params) },
  );

/**
 * The action crosses as a handle for the same reason as route parameters. If no store was found,
 * nothing is dispatched.
 */
export const dispatch = async (page: Page, action: { type: string; payload?: object }) =>
  (await findApp(page)).evaluate(
    ({ store }, copy) => {
      store?.dispatch(Object(copy));
    },
    await copyIntoPage(page, action),
  );

export const makeDriver = (page: Page, settle: Driver['settle']): Driver => ({
  navigate: ({ name, params }) => openRoute(page, name, params),
  dispatch: action => dispatch(page, action),
  settle,
});
