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

/** Every route that a walk can open. */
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

/** What the store is to be sent, to show a modal with its example as a card. */
export const makeCardAction = (routeName: RouteName, scene: Scene) => ({
  type: stateActionType('modal', 'open'),
  payload: { routeName, params: makeParams(routeName, scene) },
});
