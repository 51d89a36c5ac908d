import type { Browser, Page } from '@playwright/test';
import { startService } from '../../service/startService';
import type { RouteName } from '../../src/routes/names';
import { stateActionType } from '../../src/state/kit/actionTypes';
import { getExample, openExample } from '../../test/routes/routes';
import { createScene, STRAIGHT_TO_FEED } from '../../test/routes/scene';
import { createRandom } from '../../test/storm/random';
import { expect, openPage, site } from '../app';
import { dispatch, findApp, makeDriver } from '../openRoute';
import { watchRequests } from '../watchRequests';
import { createDamage } from './damage';
import { sendAnnouncement, sendEvents } from './events';

/** A complete customer, a creator, and one with a box at home. */
const CUSTOMERS = ['ann@mivo.test', 'cleo@mivo.test', 'bea@mivo.test'];

/** So tall that lists draw many rows without scrolling. */
const VIEWPORT = { width: 390, height: 1800 };
const QUIET = 80;

/** The browser's own complaint about a damaged address, or about a request with a damaged id. */
const FAILED_LOAD = /^Failed to load resource|net::ERR_/;

/** React writes what an error boundary caught to the console. */
const watchErrors = (page: Page) => {
  const errors: string[] = [];
  page.on('pageerror', error => errors.push(error.stack ?? String(error)));
  page.on('console', message => {
    if (message.type() === 'error' && !FAILED_LOAD.test(message.text())) {
      errors.push(message.text());
    }
  });
  return errors;
};

/** One page and one service for many routes: a start of the app costs more than a visit. */
export const createSession = async (browser: Browser, seed: number) => {
  const service = await startService({ site, onUnknown: () => {} });
  const made = createScene(service);
  const account = service.world.accounts.find(CUSTOMERS[seed % CUSTOMERS.length] ?? '');
  const scene = { ...made, account: account ?? made.account };
  const page = await browser.newPage({ viewport: VIEWPORT, reducedMotion: 'reduce' });
  const errors = watchErrors(page);
  const settle = watchRequests(page, QUIET);
  const random = createRandom(seed);
  const diary: string[] = [];

  const start = async (first: RouteName) => {
    service.distort(createDamage(`${seed} before ${first}`, diary));
    await openPage(page, service, { signedInAs: scene.account.user, stored: STRAIGHT_TO_FEED });
    const tabBar = page.getByRole('tablist').first();
    await expect
      .poll(() => errors.length > 0 || tabBar.isVisible(), { timeout: 60_000 })
      .toBe(true);
    await settle();
    return (await findApp(page)).evaluate(({ navigator }) => navigator.getRootState());
  };
  let atFeed: Awaited<ReturnType<typeof start>> | undefined;

  const show = async (name: RouteName) => {
    atFeed ??= await start(name);
    const app = await findApp(page);
    const { card, leadsTo } = getExample(name);
    service.distort(createDamage(`${seed} ${name}`, diary));
    await openExample(name, scene, makeDriver(page, settle));
    await settle();
    const shown = await app.evaluate(({ navigator }) => navigator.getCurrentRoute()?.name);
    sendEvents(scene, random);
    if (name === 'GenericSlideupModal') {
      sendAnnouncement(scene);
    }
    await settle();
    await dispatch(page, { type: stateActionType('modal', 'close') });
    await app.evaluate(({ navigator }, state) => navigator.resetRoot(Object(state)), atFeed);
    return !!card || shown === name || shown === leadsTo;
  };

  return {
    errors,
    /** The damage done since the start. */
    diary,
    /** Opens a route, sends events and returns to the Feed. Tells whether the route showed. */
    visit: (name: RouteName) =>
      // A broken app can't be steered, and its own error says more than that one.
      show(name).catch(error => (errors.length > 0 ? false : Promise.reject(error))),
    async close() {
      await page.close();
      await service.close();
    },
  };
};

export type Session = Awaited<ReturnType<typeof createSession>>;
