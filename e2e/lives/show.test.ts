import { randomUUID } from 'node:crypto';
import type { Page } from '@playwright/test';
import { getBalance } from '../../service/world/credits/earnings';
import { STRAIGHT_TO_FEED } from '../../test/routes/scene';
import { expect as expectSoon, WITH_CAMERA } from '../app';
import { accountOf, button, press, startCheckout } from '../steps';
import { test } from './life';

test.use(WITH_CAMERA);

const TITLE = 'Spring looks';

/** Two apps and an encoder share the machine, and a viewer hears of things only with the picture. */
const expect = expectSoon.configure({ timeout: 30_000 });

/** On a busy machine the host may drop enough frames to be warned, which covers the buttons. */
const pressOnAir = (page: Page, name: string | RegExp) => button(page, name).dispatchEvent('click');

const readTime = (page: Page) =>
  page
    .locator('video:visible')
    .last()
    .evaluate((video: HTMLVideoElement) => video.currentTime);

const expectToPlay = async (page: Page) => {
  await expect.poll(() => readTime(page)).toBeGreaterThan(0);
  const time = await readTime(page);
  await expect.poll(() => readTime(page)).not.toBe(time);
};

test('a creator schedules a show and hosts it, a customer watches and buys, and the creator pays out', async ({
  openOtherApp,
  service,
  openApp,
}) => {
  const { world } = service;
  world.live.waits.transcoding = 0;
  const cleo = accountOf(service, 'cleo');
  const ann = accountOf(service, 'ann');
  cleo.user.feedPreference = 'for-women';
  ann.user.feedPreference = 'for-women';
  const host = await openApp({ signedInAs: cleo.user, stored: STRAIGHT_TO_FEED });

  const show = await test.step('Cleo schedules a show for the evening', async () => {
    await host.getByTestId('AdviceTab').click();
    await host.getByRole('radio', { name: 'Live', exact: true }).click();
    await press(host, 'Create a live show');
    await press(host, 'Schedule your Stream');
    await host.getByPlaceholder('Your Live Show name').fill(TITLE);
    await press(host, 'Next');
    await press(host, /^Day/);
    await host.locator('input[type=date]').fill(`${new Date().getFullYear() + 2}-04-15`);
    await press(host, 'Done');
    await press(host, /^Time/);
    await host.locator('input[type=time]').fill('19:30');
    await press(host, 'Done');
    await press(host, 'Next');
    await press(host, 'Open your camera');
    await press(host, 'Take a photo');
    await press(host, 'Next');
    await press(host, 'Choose Items');
    await press(host, /Noor/);
    await press(host, 'Back');
    await press(host, 'Schedule live');
    await expect(host.getByText('Your show has been scheduled')).toBeVisible();
    await press(host, 'OK');
    const planned = world.shows.find(({ title }) => title === TITLE);
    expect(planned).toMatchObject({
      publishStatus: 'scheduled',
      scheduledOn: new Date(new Date().getFullYear() + 2, 3, 15, 19, 30).toISOString(),
    });
    if (!planned) {
      throw new Error('The service has no such show');
    }
    return planned;
  });

  const viewer = await openOtherApp({
    signedInAs: ann.user,
    stored: STRAIGHT_TO_FEED,
  });
  await test.step('Ann finds it in the shop and waits', async () => {
    await viewer.getByRole('tab', { name: 'Shop' }).click();
    await viewer.getByRole('tab', { name: 'Live', exact: true }).click();
    await press(viewer, new RegExp(TITLE));
    await expect(viewer.getByText('The live show will start in').first()).toBeVisible();
  });

  await test.step('Cleo goes on air, and Ann follows the show', async () => {
    // A small picture, which is cheap to encode.
    const ingestUrl = `${service.url}ingest/${randomUUID()}`;
    show.liveChannel = { type: 'rtmp', options: { ingestUrl, resolutionX: 152, resolutionY: 270 } };
    await press(host, /^Start the scheduled show/);
    await press(host, 'Edit chosen items');
    await expect(button(host, /Noor/)).toBeVisible();
    await press(host, 'Back');
    await press(host, 'Start Show');
    await button(host, 'Stop streaming').waitFor();
    await press(host, 'Start Show');
    await expect.poll(() => show.status).toBe(1);
    await expectToPlay(viewer);
    await expect(host.getByText('1 viewers')).toBeVisible();

    await viewer.getByPlaceholder('Say something...').first().fill('Show us the slip dress');
    await viewer.keyboard.press('Enter');
    await expect(host.getByText('Show us the slip dress')).toBeVisible();
  });

  await test.step('Ann takes what Cleo shows', async () => {
    await pressOnAir(host, /Noor/);
    await expect(button(viewer, /^Buy Noor/)).toBeEnabled();
    await press(viewer, /^Buy Noor/);
    const sheet = viewer.getByRole('dialog', { name: 'Product' });
    await sheet.getByRole('radio', { name: 'L', exact: true }).click();
    await sheet.getByRole('button', { name: 'Add to Cart' }).click();
    await expect(host.getByText('to Cart', { exact: true })).toBeVisible();
    await sheet.getByRole('button', { name: 'Close the product' }).click();
    await expect(sheet).toBeHidden();
  });

  await test.step('the show ends, and its recording plays', async () => {
    await pressOnAir(host, 'End Show');
    await press(host, 'End now');
    await expect(host.getByText('Live show ended')).toBeVisible();
    await expect(button(viewer, 'Skip back 15 seconds')).toBeVisible();
    await expectToPlay(viewer);
  });

  await test.step('Ann orders', async () => {
    await press(viewer, 'Back');
    await startCheckout(viewer);
    await press(viewer, 'Confirm Order');
    await expect(viewer.getByText('Order Summary')).toBeHidden();
    const ordered = world.orders.activeOf(ann).flatMap(({ lines }) => lines);
    expect(ordered.map(({ item }) => item.description)).toContainEqual(
      expect.stringMatching(/Noor/),
    );
  });

  await test.step('Cleo turns earnings into credits', async () => {
    const balance = getBalance(world, cleo);
    await press(host, 'Close');
    // Behind the recorder stands the camera, where the show began.
    await expect(button(host, 'Create a live show')).toBeVisible();
    await press(host, 'Back');
    await button(host, /My Rewards/).click();
    await host.getByRole('tab', { name: 'Earnings' }).click();
    await button(host, /^Payout/).click();
    await press(host, /^Mivo Cash Credits/);

    const amount = host.getByRole('textbox', { name: 'Select amount to payout' });
    await amount.fill('5');
    await amount.blur();
    // A click must not drop the invalid text and pay the amount from before it.
    await amount.fill('99999');
    await button(host, 'Transfer money').click({ force: true });
    await expect(amount).toHaveValue('99999');
    await amount.fill('12.5');
    await press(host, 'Transfer money');
    await press(host, /okay/i);

    await host.getByRole('tab', { name: 'My Rewards' }).click();
    await expect(host.getByTestId('credits-gifts')).toContainText('$12.50');
    expect(getBalance(world, cleo)).toBe(balance - 1250);
  });
});
