/*
 * Drives the sign-in wall in a browser for customers whose account is put into the service's world
 * before the app opens from the stored state INTRO_WALL. What the app did is then read both from
 * the page and from the requests that the service recorded. The feed preference of the account
 * decides whether a question follows the sign-in.
 */
import type { Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { hashOf } from '../service/builders/ids';
import { INTRO_WALL } from '../test/intro';
import { expect, test } from './app';
import { signIn } from './steps';

const UPDATE = 'PUT /api/user/me/v2';
const QUESTION = 'What type of products are you interested in?';

const tabs = (page: Page) => page.getByRole('tab', { name: 'Profile' });

test('the wall opens for a customer, and stays open at the next start', async ({
  service,
  openApp,
}) => {
  const ada = aCustomer({ email: 'ada@shop.test', feedPreference: 'for-women' });
  service.world.accounts.add(ada);
  const page = await openApp({ stored: INTRO_WALL });
  await expect(page.getByTestId('SignInWithEmailButton')).toBeVisible();
  await expect(tabs(page)).toHaveCount(0);

  await signIn(page, ada);
  await expect(page.getByTestId('upvoteButton').first()).toBeVisible();
  // Her account already has a preference, so signing in must not write one.
  expect(service.requestsTo(UPDATE)).toEqual([]);
  await page.reload();
  await expect(tabs(page)).toBeVisible();
});

test('a customer without a preference is asked, and cannot go back to the wall', async ({
  service,
  openApp,
}) => {
  const ada = aCustomer({ email: 'ada@shop.test', feedPreference: undefined });
  service.world.accounts.add(ada);
  const page = await openApp({ stored: INTRO_WALL });
  await signIn(page, ada);
  // The handle stays with this one element. A locator would look the text up again and could find
  // a question that was asked anew after Escape.
  const question = await page.getByText(QUESTION).elementHandle();

  await page.keyboard.press('Escape');
  await question?.waitForElementState('hidden');
  // Without exact, the name would match as a substring, and so fit Women too.
  await page.getByRole('button', { name: 'Men', exact: true }).click();
  await expect(tabs(page)).toBeVisible();
  await expect.poll(() => service.bodiesOf(UPDATE)).toEqual([{ feedPreference: 'for-men' }]);
});

test('a shared look that led to the wall opens behind it', async ({ service, openApp }) => {
  const ada = aCustomer({ email: 'ada@shop.test', feedPreference: 'for-women' });
  service.world.accounts.add(ada);
  const postHash = hashOf(service.world.looks.at(-1)?._id ?? '');
  const page = await openApp({ stored: INTRO_WALL, path: `fe${postHash}${hashOf('sharer')}` });
  await signIn(page, ada);
  await expect
    .poll(() => service.bodiesOf('POST /api/v5/feed'))
    .toContainEqual(expect.objectContaining({ postHash }));
});
