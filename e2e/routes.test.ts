import { castCustomer, getExample, openExample, ROUTES } from '../test/routes/routes';
import { createScene, STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, test } from './app';
import { findBarriers } from './findBarriers';
import { getRoute, makeDriver } from './openRoute';
import { watchRequests } from './watchRequests';

const QUIET = 400;

// `openApp` fails a test on any error in the console.
for (const name of ROUTES) {
  test(`${name} opens in both themes without an error or a barrier`, async ({
    page,
    service,
    openApp,
  }) => {
    const { isForGuests, card, startsWith, leadsTo } = getExample(name);
    const scene = castCustomer(name, createScene(service));
    const settle = watchRequests(page, QUIET);
    await openApp({
      signedInAs: isForGuests ? undefined : scene.account.user,
      stored: { ...STRAIGHT_TO_FEED, ...startsWith },
    });
    if (!startsWith) {
      await expect(page.getByTestId('upvoteButton').first()).toBeVisible();
      await expect(page.getByTestId('Splash')).toHaveCount(0);
    }
    await openExample(name, scene, makeDriver(page, settle));
    if (card) {
      await page.getByRole('dialog').waitFor();
    } else {
      await expect.poll(() => getRoute(page)).toMatch(new RegExp(`^(${name}|${leadsTo ?? name})$`));
    }
    // The app follows the device's theme until the customer chooses one.
    for (const colorScheme of ['light', 'dark'] as const) {
      await page.emulateMedia({ colorScheme });
      await settle();
      expect(await findBarriers(page), `axe, in the ${colorScheme} theme`).toEqual([]);
    }
  });
}
