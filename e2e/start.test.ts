import type { Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { INTRO_WALL } from '../test/intro';
import { expect, test } from './app';
import { getRoute, openRoute } from './openRoute';

const FEED = 'POST /api/v5/feed';
const SCREENS_CHUNK = '**/__common-*.js';

/** Keeps matching requests unanswered until the function that this gives is called. */
const holdBack = async (page: Page, pattern: string) => {
  let release = () => {};
  const released = new Promise<void>(resolve => {
    release = resolve;
  });
  await page.route(pattern, route => released.then(() => route.continue()));
  return release;
};

test('only screens wait for the chunk that they share, which comes after the first look', async ({
  page,
  service,
  openApp,
}) => {
  const release = await holdBack(page, SCREENS_CHUNK);
  let hadLook: boolean | undefined;
  void page.waitForRequest(SCREENS_CHUNK).then(async () => {
    hadLook = (await page.getByTestId('PostContainer').count()) > 0;
  });
  await openApp();
  await expect.poll(() => hadLook).toBe(true);
  await expect(page.getByTestId('PostContainer').first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Share', exact: true }).first()).toBeVisible();
  await expect.poll(() => service.requestsTo('GET /api/v1/post/vote-policy').length).toBe(1);

  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  release();
  await expect(page.getByTestId('SignInWithEmailButton')).toBeVisible();
});

test('the logo stays until the sign-in wall is there, whatever the link', async ({
  page,
  openApp,
}) => {
  const release = await holdBack(page, '**/__intro-*.js');
  // Not awaited yet: the page may count as loaded only with the chunk.
  const opening = openApp({ stored: INTRO_WALL, path: 'register' });
  await page.locator('#root > *').first().waitFor({ state: 'attached' });
  await page.waitForTimeout(1000);
  const logo = page.locator('#splash');
  const stayed = await logo.isVisible();
  release();
  await opening;
  expect(stayed).toBe(true);
  await expect(logo).toHaveCount(0);
  await expect(page.getByTestId('SignInWithEmailButton').first()).toBeVisible();
});

test('a newcomer without a connection is told so, and gets the sign-in wall once there is one', async ({
  page,
  openApp,
}) => {
  const wall = '**/__intro-*.js';
  await page.route(wall, route => route.abort());
  await openApp({ stored: INTRO_WALL, allowedErrors: /ERR_FAILED/ });
  await expect(page.getByText('No internet connection')).toBeVisible();
  await expect(page.locator('#splash')).toHaveCount(0);
  await page.unroute(wall);
  await expect(page.getByTestId('SignInWithEmailButton')).toBeVisible();
});

test('a session that the server ends at the first request is not ended in silence', async ({
  page,
  service,
  openApp,
}) => {
  const release = await holdBack(page, '**/Services-*.js');
  service.answer(FEED, ({ headers }) => (headers.authorization ? { status: 401 } : undefined));
  await openApp({ signedInAs: aCustomer(), allowedErrors: /401/ });
  await expect(page.getByText('Something went wrong. You have been logged out.')).toBeVisible();
  release();
});

test('a link does not wait for the feed', async ({ page, service, openApp }) => {
  for (const route of [FEED, `${FEED}/curated/:hash`] as const) {
    service.answer(route, { delay: 50_000 });
  }
  // The wait for the first look has a time limit, which must not be what opens the link.
  await page.addInitScript(() => {
    const { setTimeout } = window;
    Object.assign(window, {
      setTimeout: (run: () => void, delay = 0, ...rest: unknown[]) =>
        delay < 4000 ? setTimeout(run, delay, ...rest) : 0,
    });
  });
  await openApp({ path: 'register' });
  await expect(page.getByTestId('SignInWithEmailButton')).toBeVisible();
});

test('a screen whose code finds no connection leads back, and loads once there is one', async ({
  page,
  openApp,
}) => {
  await openApp({ signedInAs: aCustomer(), allowedErrors: /ERR_INTERNET_DISCONNECTED|WebSocket/ });
  const tabs = page.getByRole('tablist');
  await tabs.waitFor();
  await page.context().setOffline(true);
  await openRoute(page, 'Shipping');
  const lacksCode = page.getByText('No internet connection');
  await expect(lacksCode).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(lacksCode).toHaveCount(0);
  expect(await getRoute(page)).toBe('Feed');

  await openRoute(page, 'Shipping');
  await expect(lacksCode).toBeVisible();
  await page.context().setOffline(false);
  await expect(page.getByRole('heading', { name: 'Shipping' })).toBeVisible();
});
