import type { Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { FREEZE_DELAY } from '../src/ui/Tabs/freezeDelay';
import { STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, test, WITH_CAMERA } from './app';
import { turnTo } from './deck';
import { openTab, press } from './steps';

test.use(WITH_CAMERA);

test('the Feed rests while it is hidden, and goes on from the same look', async ({ openApp }) => {
  const page = await openApp({ signedInAs: aCustomer({ feedPreference: 'for-women' }) });
  await expect(page.getByTestId('upvoteButton').first()).toBeVisible();
  await turnTo(page, 1);
  await turnTo(page, 2);
  const getPage = () =>
    page.getByTestId('swiper').evaluate(deck => deck.scrollTop / deck.clientHeight);

  await page.getByRole('tab', { name: 'Cart' }).click();
  // Nothing shows that a tab is frozen. The page's own timer runs after the app's.
  await page.evaluate(delay => new Promise(done => setTimeout(done, 2 * delay)), FREEZE_DELAY);
  await page.setViewportSize({ width: 390, height: 700 });
  await expect(page.getByTestId('swiper')).toBeHidden();
  expect(
    await page.evaluate(() => [...document.querySelectorAll('video')].every(video => video.paused)),
  ).toBe(true);

  await page.getByRole('tab', { name: 'Feed' }).click();
  await expect.poll(getPage).toBeCloseTo(2, 1);
  await turnTo(page, 3);
});

/** What is drawn besides the tab in front and the bar: with the hidden tabs, or without them. */
const photographRest = (page: Page, hiddenTabs: 'kept' | 'removed') => {
  const front = ':has(> [inert]) > :not([inert]), [role=tablist] { opacity: 0 !important }';
  const removal = '[inert] { display: none !important }';
  return page.screenshot({ style: hiddenTabs === 'kept' ? front : front + removal });
};

test('each tab has the screen to itself after all were used, and back leads to the last one', async ({
  service,
  openApp,
}) => {
  const bea = service.world.accounts.find('bea@mivo.test')?.user;
  const page = await openApp({ signedInAs: bea, stored: STRAIGHT_TO_FEED });
  await openTab(page, 'Shop');
  await openTab(page, 'Best Sellers');
  await expect(page.getByText('Willow Pleated Skirt').first()).toBeVisible();
  for (const name of ['Cart', 'Profile', 'Share']) {
    await openTab(page, name);
  }
  await press(page, 'Back');
  await expect(page.getByRole('tab', { name: 'Profile' })).toHaveAttribute('aria-selected', 'true');

  for (const name of ['Feed', 'Shop', 'Cart', 'Profile', 'Share']) {
    await openTab(page, name);
    const rest = await photographRest(page, 'kept');
    expect(rest.equals(await photographRest(page, 'removed')), `${name} stands alone`).toBe(true);
  }
});
