import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';

test('a recording is found in the shop, plays with its chat, and sells what it shows', async ({
  openApp,
}) => {
  const page = await openApp({ signedInAs: aCustomer({ feedPreference: 'for-women' }) });
  await page.getByRole('tab', { name: 'Shop' }).click();
  await page.getByRole('tab', { name: 'Live', exact: true }).click();
  await page.getByRole('button', { name: /Fitting room favourites/ }).click();
  await page
    .getByRole('button', { name: /From desk to dinner/ })
    .last()
    .click();
  await page.getByText('Got it', { exact: true }).click();

  const show = page.getByTestId('swiper').last().locator('> :not([inert])');
  const readTime = () =>
    show.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime);
  await expect.poll(readTime).toBeGreaterThan(1);
  await show.getByRole('button', { name: 'Skip forward 15 seconds' }).click();
  await expect.poll(readTime).toBeGreaterThan(17);
  await expect(show.getByText('I kept this one from my last box, no regrets')).toBeInViewport();

  await show.getByRole('button', { name: /^Buy/ }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
});
