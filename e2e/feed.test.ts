import type { VideoView } from '@/api/records/posts';
import { aCustomer } from '../service/builders/aCustomer';
import { aPost } from '../service/builders/aPost';
import { hashOf } from '../service/builders/ids';
import { expect, test } from './app';
import { FEED, getVotes, HAS_PREFERENCE, makeLooks, turnTo } from './deck';

const INTRO = 'POST /api/v5/feed/curated/:hash';
const VIEWS = 'POST /api/advice/views/v2';

const tess = aCustomer({ feedPreference: 'for-women' });

test('a guest is greeted by the intro feed, then meets the common one', async ({
  service,
  openApp,
}) => {
  const looks = makeLooks('p', 12);
  service.answer(INTRO, { id: 'intro', templateHash: 'introFeedWomen', data: looks });
  service.answer(FEED, { id: 'feed', data: makeLooks('q', 20) });
  const page = await openApp({ stored: HAS_PREFERENCE });
  await expect
    .poll(() => service.requestsTo(INTRO).map(({ path, query, body }) => ({ path, query, body })))
    .toEqual([
      {
        path: '/api/v5/feed/curated/introFeedWomen',
        query: { page: '1' },
        body: { access: 'public', excludeIds: [] },
      },
    ]);
  await expect(page.getByTestId('upvoteButton').first()).toBeVisible();
  const before = service.requestsTo(FEED).length;
  await turnTo(page, 1);
  await turnTo(page, 2);
  await expect.poll(() => service.requestsTo(FEED).length).toBe(before + 1);
  expect(service.requestsTo(FEED).at(-1)?.body).toEqual({
    access: 'public',
    preference: { sex: 'for-women' },
    excludeIds: looks.slice(1).map(({ _id }) => _id),
  });
});

test('a link to an item opens its product page, once', async ({ service, openApp }) => {
  const item = aPost({
    _id: 'a',
    shareLink: 'https://mivo.test/xxabcd1234',
    item: service.world.looks[0]?.item,
  });
  service.answer(FEED, { id: 'feed', data: [item, ...makeLooks('b', 20)] });
  const page = await openApp({ signedInAs: tess, path: 'item/abcd1234' });
  const product = page.getByRole('dialog', { name: 'Product' });
  await expect(product).toBeVisible();
  await expect
    .poll(() => service.bodiesOf(FEED))
    .toContainEqual(expect.objectContaining({ postHash: 'abcd1234' }));
  await page.getByRole('button', { name: 'Close the product' }).click();
  await expect(product).toHaveCount(0);
  await turnTo(page, 1);
  await turnTo(page, 0);
  await expect(product).toHaveCount(0);
});

test('what was watched of a video is told when it pauses', async ({ service, openApp }) => {
  service.answer(FEED, { id: 'feed', data: makeLooks('a', 20) });
  const page = await openApp({ signedInAs: tess });
  const video = page.locator('video').first();
  const read = (field: 'currentTime' | 'duration') =>
    video.evaluate((element, name) => (element as HTMLVideoElement)[name], field);
  await expect.poll(() => read('currentTime')).toBeGreaterThan(2);
  expect(service.requestsTo(VIEWS)).toEqual([]);
  await page.getByTestId('swiper').click({ position: { x: 190, y: 300 } });
  await expect.poll(() => service.requestsTo(VIEWS).length).toBe(1);
  const view = service.requestsTo(VIEWS).flatMap(({ body }) => body as VideoView[])[0];
  if (!view) {
    throw new Error('No view was told');
  }
  expect(view).toMatchObject({ id: 'a1', sources: [{ sourceId: 'feed', sourceType: 'feed' }] });
  expect(view.progressInSec).toBeGreaterThan(1);
  expect(view.progress).toBe(Math.trunc((100 * view.progressInSec) / (await read('duration'))));
});

test('what a guest watched is told once they have signed in', async ({ service, openApp }) => {
  service.answer(FEED, { id: 'feed', data: makeLooks('a', 20) });
  const page = await openApp({ stored: HAS_PREFERENCE });
  const video = page.locator('video').first();
  await expect
    .poll(() => video.evaluate((element: HTMLVideoElement) => element.currentTime))
    .toBeGreaterThan(1.5);
  await page.getByTestId('swiper').click({ position: { x: 190, y: 300 } });
  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  expect(service.requestsTo(VIEWS)).toEqual([]);
  await page.getByText('Continue as google@mivo.test').click();
  await expect
    .poll(() => service.bodiesOf(VIEWS))
    .toEqual([
      {
        views: [
          {
            id: expect.any(String),
            progress: expect.any(Number),
            progressInSec: expect.any(Number),
            viewTimestamp: expect.any(Number),
          },
        ],
      },
    ]);
});

const FAILURES = {
  'no JSON': { body: '<html>Welcome to our hotel</html>' },
  'an empty body': { status: 200 },
  'a 503': { status: 503 },
  'a lost connection': { connection: 'lost' },
} as const;

for (const [name, failure] of Object.entries(FAILURES)) {
  test(`${name} ends a request, and not the app`, async ({ service, openApp }) => {
    service.answer(FEED, failure);
    const queued = { data: { x: { vote: 'recommended' } }, lastVoteId: 'x' };
    const page = await openApp({
      signedInAs: tess,
      stored: { '@state/votesQueue': queued },
      allowedErrors: /503|ERR_/,
    });
    await expect(page.getByTestId('feedError')).toBeVisible();
    service.clearAnswers();
    await page.getByTestId('feedErrorButton').click();
    await expect(page.getByTestId('upvoteButton').first()).toBeVisible();
    await expect(page.getByTestId('feedError')).toHaveCount(0);
  });
}

test('without the service the app says so, and goes on once it is back', async ({
  page,
  service,
  openApp,
}) => {
  const requests = /\/api\//;
  await page.route(requests, route => route.abort('connectionrefused'));
  const queued = { data: { x: { vote: 'recommended' } }, lastVoteId: 'x' };
  await openApp({
    signedInAs: tess,
    stored: { '@state/votesQueue': queued },
    allowedErrors: /ERR_CONNECTION_REFUSED/,
  });
  await expect(page.getByText('No internet connection').first()).toBeVisible();
  await page.unroute(requests);
  await page.getByTestId('feedErrorButton').click();
  await expect
    .poll(() => getVotes(service))
    .toEqual([{ recommended: ['x'], disapproved: [], skipped: [] }]);
  await expect(page.getByTestId('upvoteButton').first()).toBeVisible();
});

test('a shared look that starts the app without a connection opens when the customer tries again', async ({
  service,
  openApp,
}) => {
  const shared = service.world.looks.at(-1)?._id ?? '';
  service.answer(FEED, { connection: 'lost' });
  const page = await openApp({
    signedInAs: tess,
    path: `feed/${hashOf(shared)}${hashOf('tess')}`,
    allowedErrors: /ERR_/,
  });
  await page.getByTestId('feedErrorButton').click();
  service.clearAnswers();
  await page.getByTestId('upvoteButton').first().click();
  await expect
    .poll(() => getVotes(service))
    .toEqual([{ recommended: [shared], disapproved: [], skipped: [] }]);
});
