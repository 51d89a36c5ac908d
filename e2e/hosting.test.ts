import type { Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, openPage, test, WITH_CAMERA } from './app';

test.use(WITH_CAMERA);

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();

/** On a busy machine the host may drop enough frames to be warned, which covers the buttons. */
const pressOnAir = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).dispatchEvent('click');

const readTime = (page: Page) =>
  page
    .locator('video:visible')
    .last()
    .evaluate((video: HTMLVideoElement) => video.currentTime);

const expectToPlay = async (page: Page) => {
  await expect.poll(() => readTime(page), { timeout: 30_000 }).toBeGreaterThan(0);
  const time = await readTime(page);
  await expect.poll(() => readTime(page), { timeout: 30_000 }).not.toBe(time);
};

test('a host goes live from the camera, a viewer follows the show, and its recording plays', async ({
  browser,
  service,
  openApp,
}) => {
  test.slow();
  const { world } = service;
  world.live.waits.transcoding = 0;
  const cleo = world.accounts.find('cleo@mivo.test')?.user;
  const host = await openApp({ signedInAs: cleo, stored: STRAIGHT_TO_FEED });
  await host.getByTestId('AdviceTab').click();
  await host.getByRole('radio', { name: 'Live', exact: true }).click();
  await press(host, 'Create a live show');
  await press(host, 'Stream now');
  await host.getByPlaceholder('Your Live Show name').fill('Spring looks');
  await press(host, 'Next');
  await press(host, 'Open your camera');
  await press(host, 'Take a photo');
  await press(host, 'Next');
  await press(host, 'Choose Items');

  // A small picture, which is cheap to encode.
  const show = world.shows.find(({ title }) => title === 'Spring looks');
  const options = { ingestUrl: `${service.url}ingest/key`, resolutionX: 152, resolutionY: 270 };
  Object.assign(show ?? {}, { liveChannel: { type: 'rtmp', options } });
  await press(host, 'Go Live');
  await press(host, 'Start Show');
  await expect.poll(() => show?.status, { timeout: 30_000 }).toBe(1);

  const viewer = await openPage(await browser.newPage(), service, {
    signedInAs: aCustomer({ name: 'Vera', feedPreference: 'for-women' }),
  });
  await viewer.getByRole('tab', { name: 'Shop' }).click();
  await viewer.getByRole('tab', { name: 'Live', exact: true }).click();
  await viewer
    .getByRole('button', { name: /Spring looks/ })
    .last()
    .click();
  await expectToPlay(viewer);
  await expect(host.getByText('1 viewers')).toBeVisible();

  await viewer.getByPlaceholder('Say something...').first().fill('Show us the slip dress');
  await viewer.keyboard.press('Enter');
  await expect(host.getByText('Show us the slip dress')).toBeVisible();
  await pressOnAir(host, /Noor/);
  await expect(viewer.getByRole('button', { name: /^Buy Noor/ })).toBeEnabled({ timeout: 30_000 });

  await pressOnAir(host, 'End Show');
  await press(host, 'End now');
  await expect(host.getByText('Live show ended')).toBeVisible();
  await expect(viewer.getByRole('button', { name: 'Skip back 15 seconds' }).first()).toBeVisible({
    timeout: 30_000,
  });
  await expectToPlay(viewer);
  await viewer.close();
});
