/*
 * Records a review in two parts, trims it, and publishes it through an upload that is cut off by a
 * reload, then checks the result on the profile. The second test looks for accessibility barriers
 * in both modes of the camera. In the first, the length of the recording is noted before
 * publishing and compared with that of the published clip, which shows that the trim took effect.
 */
import type { Page } from '@playwright/test';
import { STRAIGHT_TO_FEED } from '../test/routes/scene';
import { expect, test, WITH_CAMERA } from './app';
import { findBarriers } from './findBarriers';
import { press } from './steps';

test.use(WITH_CAMERA);

const UPLOAD = 'POST /advice/posts/video/v3';

/**
 * The recording runs on until the pause is pressed, so the patterns given here accept later times
 * as well.
 */
const recordUntil = async (page: Page, time: RegExp) => {
  await expect(page.getByRole('timer')).toHaveText(time, { timeout: 20_000 });
  await press(page, 'Pause recording');
};

test('a review is recorded, trimmed and published, outlives a reload, and plays on the profile', async ({
  page,
  service,
  openApp,
}) => {
  // Triples the time limit, as recording, encoding and uploading happen in real time.
  test.slow();
  const bea = service.world.accounts.find('bea@mivo.test')?.user;
  // The wait starts before the app opens, so that the response cannot be missed. It is awaited
  // before the camera is opened, which depends on what there is to review.
  const orders = page.waitForResponse(/user-orders/);
  await openApp({ signedInAs: bea, stored: STRAIGHT_TO_FEED });
  await orders;
  await page.getByTestId('AdviceTab').click();

  await page.getByRole('radio', { name: /Noor/ }).click();
  await press(page, 'Record');
  await recordUntil(page, /00:(0[4-9]|1)/);
  await press(page, 'Resume recording');
  // The timer adds up both parts: the first was paused at four seconds or later, and the second
  // runs until the total is nine.
  await recordUntil(page, /00:(09|[1-5])/);
  await press(page, 'Next');

  const handle = page.getByRole('slider', { name: 'Start of the video' });
  await handle.hover();
  const from = await handle.boundingBox();
  await page.mouse.down();
  // Moves in eight steps, so that the handle receives a drag and not a single jump. Going 30
  // pixels down as well checks that it need not be followed exactly.
  await page.mouse.move((from?.x ?? 0) + 100, (from?.y ?? 0) + 30, { steps: 8 });
  await page.mouse.up();
  const recorded = await page.locator('video[src^="blob:"]').evaluate(getDuration);
  // The first upload never gets its full answer, so the reload below interrupts it. It applies
  // once, and the second attempt is handled as usual.
  service.answer(UPLOAD, { connection: 'endless', status: 201, times: 1 });
  await press(page, 'Next');

  await page.getByRole('button', { name: 'Publish' }).click({ timeout: 60_000 });
  await expect(page.getByText('Uploading...')).toBeVisible();
  await expect.poll(() => service.requestsTo(UPLOAD).length).toBe(1);

  await page.reload();
  await expect(page.getByText('Video Review in Progress')).toBeVisible();
  await press(page, 'Continue');
  await expect(page.getByRole('radio', { name: /Noor.*video uploaded/ })).toBeVisible();
  await press(page, 'Publish');
  await expect(page.getByText('Your video has been published')).toBeVisible();
  // The clip was kept in the browser's cache to outlive the reload, and must be gone once it is
  // published.
  await expect.poll(() => page.evaluate(countKeptClips)).toBe(0);

  // The newest look stands first in the world.
  const [look] = service.world.looks;
  expect(look?.item?.description).toMatch(/Noor/);
  await page.getByTestId('PostImage').first().click();
  const player = page.locator(`video[src$="${look?.video?.hls}"]`);
  // A moving position shows that the clip really plays, not just that it has loaded.
  await expect.poll(() => player.evaluate(getPlayedSeconds)).toBeGreaterThan(0.5);
  const published = await player.evaluate(getDuration);
  expect(published).toBeGreaterThan(5);
  // The drag must have cut off more than a second: of 9.5 seconds recorded, less than 8.5 may be
  // left.
  expect(published).toBeLessThan(recorded - 1);
});

/**
 * These functions run inside the page, so they must not use anything from the test around them.
 */
const getDuration = (video: HTMLVideoElement) => video.duration;
const getPlayedSeconds = (video: HTMLVideoElement) => video.currentTime;
const countKeptClips = async () => (await (await caches.open('clips')).keys()).length;

// The walk over all routes has a customer with nothing to review, whom the guard leads elsewhere.
test('the camera has no barrier in either of its modes', async ({ page, service, openApp }) => {
  const cleo = service.world.accounts.find('cleo@mivo.test')?.user;
  await openApp({ signedInAs: cleo, stored: STRAIGHT_TO_FEED });
  await page.getByTestId('AdviceTab').click();
  for (const name of ['Video', 'Live']) {
    const mode = page.getByRole('radio', { name, exact: true });
    await mode.click();
    await expect(mode).toBeChecked();
    // The name of the mode is passed along so that a failure tells which of the two has the
    // barrier.
    expect(await findBarriers(page), name).toEqual([]);
  }
});
