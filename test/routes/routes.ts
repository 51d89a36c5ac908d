import { readFileSync } from 'node:fs';
import path from 'node:path';
import {
  isModalRoute,
  MAIN_NAVIGATOR,
  MODAL_NAMES,
  type RouteName,
  SCREEN_NAMES,
  STACK_NAMES,
} from '../../src/routes/names';
import { stateActionType } from '../../src/state/kit/actionTypes';
import { EXAMPLES, type Example } from './examples';
import type { Scene } from './scene';

/** Types are gone at run time, so which routes take parameters is read from their text. */
const parameters = readFileSync(path.join(__dirname, '../../src/routes/params.ts'), 'utf8');

const TABS: readonly RouteName[] = [
  SCREEN_NAMES.FEED,
  SCREEN_NAMES.NEW_DISCOVER,
  STACK_NAMES.PHOTO,
  SCREEN_NAMES.MY_CLOSET,
  SCREEN_NAMES.MORE,
];

/** Every route that a walk can open. The navigator of the tabs is open under each of them. */
export const ROUTES = [SCREEN_NAMES, STACK_NAMES, MODAL_NAMES]
  .flatMap(table => Object.values<RouteName>(table))
  .filter(name => name !== STACK_NAMES.SOCIAL_BOTTOM_NAVIGATOR && !EXAMPLES[name]?.coveredBy);

export const getExample = (name: RouteName): Example => EXAMPLES[name] ?? {};

type Target = { name: string; params?: object };

const nest = (outer: string, { name, params }: Target): Target => ({
  name: outer,
  params: { screen: name, params },
});

const locate = (name: RouteName, params?: object): Target => {
  const { within } = getExample(name);
  if (within) {
    return locate(within, { screen: name, params });
  }
  const target = { name, params };
  if (isModalRoute(name)) {
    return target;
  }
  const inStack = TABS.includes(name) ? nest(STACK_NAMES.SOCIAL_BOTTOM_NAVIGATOR, target) : target;
  return nest(MAIN_NAVIGATOR, inStack);
};

const makeParams = (name: RouteName, scene: Scene) => {
  if (!EXAMPLES[name] && parameters.includes(`\n  ${name}: `)) {
    throw new Error(
      `${name} takes parameters, but test/routes/examples.ts has no example of them. ` +
        `Add one, or \`${name}: {}\` if the screen opens without any.`,
    );
  }
  return getExample(name).params?.(scene);
};

/** What the root navigator is to be asked for, to open a route with its example. */
export const findTarget = (name: RouteName, scene: Scene) => locate(name, makeParams(name, scene));

/** The hands of a walk, on a phone or in the browser. */
export type Driver = {
  navigate: (target: Target) => unknown;
  dispatch: (action: { type: string }) => unknown;
  /** Waits until the app has its answers. */
  settle: () => Promise<unknown>;
};

/** Opens a route with its example, after what the example needs first. It does not wait for it. */
export const openExample = async (name: RouteName, scene: Scene, driver: Driver) => {
  const { opener, prepare, card, startsWith } = getExample(name);
  if (startsWith) {
    return;
  }
  if (opener) {
    await openExample(opener, scene, driver);
    await driver.settle();
  }
  const params = makeParams(name, scene);
  for (const action of prepare?.(params, scene) ?? []) {
    await driver.dispatch(action);
    await driver.settle();
  }
  if (card) {
    const payload = { routeName: name, params: { ...card, ...params } };
    const action = { type: stateActionType('modal', 'open'), payload };
    await driver.dispatch(action);
  } else {
    await driver.navigate(locate(name, params));
  }
};

/** The scene with the example's own customer in it, for a walk that signs in anew for each route. */
export const castCustomer = (name: RouteName, scene: Scene): Scene => {
  const { customer } = getExample(name);
  const seeded = customer && scene.world.accounts.find(`${customer}@mivo.test`);
  return { ...scene, account: seeded ?? scene.account };
};
