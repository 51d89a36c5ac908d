import type { Page } from '@playwright/test';
import { findTarget, getExample, makeCardAction, ROUTES } from '../test/routes/routes';
import { createScene, STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, test } from './app';
import { dispatch, findApp, openRoute } from './openRoute';
import { watchRequests } from './watchRequests';

const QUIET = 400;

const getRoute = async (page: Page) =>
  (await findApp(page)).evaluate(({ navigator }) => navigator.getCurrentRoute()?.name);

// `openApp` fails a test on any error in the console.
for (const name of ROUTES) {
  test(`${name} opens without an error`, async ({ page, service, openApp }) => {
    const { isForGuests, isCard, startsWith, leadsTo } = getExample(name);
    const scene = createScene(service);
    const settle = watchRequests(page, QUIET);
    await openApp({
      signedInAs: isForGuests ? undefined : scene.account.user,
      stored: { ...STRAIGHT_TO_FEED, ...startsWith },
    });
    if (!startsWith) {
      await expect(page.getByTestId('upvoteButton').first()).toBeVisible();
      await expect(page.getByTestId('Splash')).toHaveCount(0);
    }
    if (isCard) {
      await dispatch(page, makeCardAction(name, scene));
      await page.getByRole('dialog').waitFor();
    } else {
      if (!startsWith) {
        const target = findTarget(name, scene);
        await openRoute(page, target.name, target.params);
      }
      await expect.poll(() => getRoute(page)).toMatch(new RegExp(`^(${name}|${leadsTo ?? name})$`));
    }
    await settle();
  });
}
