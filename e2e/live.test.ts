/*
 * Follows a customer from the shop to a recorded show, past its first hint, and then checks
 * playback, chat and buying inside the show.
 */
import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';
import { press } from './steps';

test('a recording is found in the shop, plays with its chat, and sells what it shows', async ({
  openApp,
}) => {
  const page = await openApp({ signedInAs: aCustomer({ feedPreference: 'for-women' }) });
  await page.getByRole('tab', { name: 'Shop' }).click();
  await page.getByRole('tab', { name: 'Live', exact: true }).click();
  await page.getByRole('button', { name: /Fitting room favourites/ }).click();
  // The shop has a tile of the same show, which stays pressable until the group has opened.
  await expect(page.getByRole('heading', { name: 'Fitting room favourites' })).toBeVisible();
  await press(page, /From desk to dinner/);
  await page.getByText('Got it', { exact: true }).click();

  // The lookups below stay within the slide that is not inert, so a neighbour's video or buttons
  // cannot match.
  const show = page.getByTestId('swiper').last().locator('> :not([inert])');
  const readTime = () =>
    show.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);
  await expect.poll(readTime).toBeGreaterThan(1);
  await show.getByRole('button', { name: 'Skip forward 15 seconds' }).click();
  // A skip from just over 1 lands just over 16, so passing 17 takes some more playing after it.
  await expect.poll(readTime).toBeGreaterThan(17);
  await expect(show.getByText('I kept this one from my last box, no regrets')).toBeInViewport();

  await show.getByRole('button', { name: /^Buy/ }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
});
