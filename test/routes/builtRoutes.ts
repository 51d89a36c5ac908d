// The navigation's tables import React Native, which Node cannot load, so they are read as text.
import { readdirSync, readFileSync } from 'node:fs';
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

const SOURCES = path.join(__dirname, '../../src');
const read = (file: string) => readFileSync(path.join(SOURCES, file), 'utf8');

const navigation = readdirSync(path.join(SOURCES, 'navigation'))
  .filter(file => /\.tsx?$/.test(file))
  .map(file => read(`navigation/${file}`))
  .join('\n');
const parameters = read('routes/params.ts');

const TABS: readonly RouteName[] = [
  SCREEN_NAMES.FEED,
  SCREEN_NAMES.NEW_DISCOVER,
  STACK_NAMES.PHOTO,
  SCREEN_NAMES.MY_CLOSET,
  SCREEN_NAMES.MORE,
];

const routes = [SCREEN_NAMES, STACK_NAMES, MODAL_NAMES]
  .flatMap(table => Object.entries<RouteName>(table))
  .filter(([, name]) => name !== STACK_NAMES.SOCIAL_BOTTOM_NAVIGATOR);

/** Its line reads `Brand: notBuilt`, `Brand: { screen: notBuilt` or `[NAMES.BRAND]: notBuilt`. */
const placeholders = routes
  .filter(([key, name]) =>
    new RegExp(`( ${name}|\\.${key}\\]): (\\{\\s+screen: )?notBuilt`).test(navigation),
  )
  .map(([, name]) => name);

/** Every route that has a name, but for those whose place a table only holds. */
export const BUILT_ROUTES = routes
  .map(([, name]) => name)
  .filter(name => !placeholders.includes(EXAMPLES[name]?.within ?? name))
  .filter(name => !EXAMPLES[name]?.coveredBy);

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
