import type { Browser, Page } from '@playwright/test';
import { startService } from '../../service/startService';
import type { RouteName } from '../../src/routes/names';
import { stateActionType } from '../../src/state/kit/actionTypes';
import { createDamage } from '../../test/badAnswers/damage';
import { sendEvents } from '../../test/badAnswers/events';
import { aGuestCart, getEmailFor } from '../../test/badAnswers/plan';
import { getExample, openExample } from '../../test/routes/routes';
import { createScene, STRAIGHT_TO_FEED } from '../../test/routes/scene';
import { expect, openPage, site } from '../app';
import { dispatch, findApp, getRoute, makeDriver } from '../openRoute';
import { watchRequests } from '../watchRequests';

/** So tall that lists draw many rows without scrolling. */
const VIEWPORT = { width: 390, height: 1800 };
const QUIET = 80;
/** How socket.io's packet of an event begins. */
const SOCKET_EVENT = '42';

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

/** Counts the socket events that reach the page. */
const watchEvents = (page: Page) => {
  let count = 0;
  page.on('websocket', socket =>
    socket.on('framereceived', ({ payload }) => {
      count += Number(String(payload).startsWith(SOCKET_EVENT));
    }),
  );
  return () => count;
};

/** One page and one service for many routes: a start of the app costs more than a visit. */
export const createSession = async (browser: Browser, seed: number, isGuest: boolean) => {
  const service = await startService({ site, onUnknown: () => {} });
  const scene = createScene(service, getEmailFor(seed));
  const page = await browser.newPage({ viewport: VIEWPORT, reducedMotion: 'reduce' });
  const errors = watchErrors(page);
  const countEvents = watchEvents(page);
  const settle = watchRequests(page, QUIET);
  const diary: string[] = [];

  const start = async (first: RouteName) => {
    service.distort(createDamage(`${seed} before ${first}`, diary));
    await openPage(page, service, {
      signedInAs: isGuest ? undefined : scene.account.user,
      stored: { ...STRAIGHT_TO_FEED, ...(isGuest && aGuestCart(scene)) },
    });
    const isReady = async () =>
      (await page.getByRole('tablist').first().isVisible()) &&
      // The guard lets a guest go nowhere before that.
      (await page.getByTestId('Splash').count()) === 0;
    await expect.poll(() => errors.length > 0 || isReady(), { timeout: 60_000 }).toBe(true);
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
    const shown = await getRoute(page);
    sendEvents(scene, name);
    await settle();
    await dispatch(page, { type: stateActionType('modal', 'close') });
    await app.evaluate(({ navigator }, state) => navigator.resetRoot(Object(state)), atFeed);
    return !!card || shown === name || shown === leadsTo;
  };

  return {
    errors,
    /** The damage done since the start. */
    diary,
    countEvents,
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
