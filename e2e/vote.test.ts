import type { Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { aPost } from '../service/builders/aPost';
import { expect, test } from './app';
import { FEED, getVotes, HAS_PREFERENCE, makeLooks, turnTo, VOTE } from './deck';

const tess = aCustomer({ totalCredits: 3, feedPreference: 'for-women' });

/** Drags the look in front sideways, by a part of the width, and rests before letting go. */
const drag = async (page: Page, part: number) => {
  const { width, height } = page.viewportSize() ?? { width: 390, height: 844 };
  const start = { x: width / 2, y: height * 0.35 };
  await page.mouse.move(start.x, start.y);
  await page.mouse.down();
  await page.mouse.move(start.x + part * width, start.y, { steps: 12 });
  await page.waitForTimeout(150);
  await page.mouse.up();
};

test('a look that is dragged away votes, and the credits roll on', async ({ service, openApp }) => {
  const a = aPost({ _id: 'a', recommendedCount: 10, disapprovedCount: 2, voted: 12 });
  service.answer(FEED, { id: 'feed', data: [a, ...makeLooks('b', 20)] });
  let answer = () => {};
  const isAnswered = new Promise<void>(resolve => {
    answer = resolve;
  });
  service.answer(VOTE, async () => {
    await isAnswered;
    return { posts: [], creditAdded: 0.05 };
  });
  const page = await openApp({ signedInAs: tess });
  const credits = page.getByTestId('creditsButton');
  await expect(credits).toHaveText(/^\$3\.00/);

  await drag(page, 0.25);
  await page.waitForTimeout(600);
  expect(getVotes(service)).toEqual([]);

  await drag(page, 0.4);
  const votes = [{ recommended: ['a'], disapproved: [], skipped: [] }];
  await expect.poll(() => getVotes(service)).toEqual(votes);
  await expect(page.getByTestId('UpVotes').first()).toHaveText('11');
  await expect(page.getByTestId('DownVotes').first()).toHaveText('2');
  await expect(page.getByTestId('UpVotes').nth(1)).toBeInViewport();
  await expect(credits).toHaveText(/^\$3\.00/);

  answer();
  await expect(credits).toHaveText(/^\$3\.05/);
  expect(getVotes(service)).toEqual(votes);
});

test('a drag that the browser takes over casts no vote', async ({ service, openApp }) => {
  service.answer(FEED, { id: 'feed', data: makeLooks('a', 20) });
  const page = await openApp({ signedInAs: tess });
  const card = page.getByTestId('voteCard-a1');
  await expect(page.getByTestId('upvoteButton').first()).toBeVisible();
  const client = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchCancel', x?: number) =>
    client.send('Input.dispatchTouchEvent', { type, touchPoints: x ? [{ x, y: 300 }] : [] });
  await touch('touchStart', 100);
  for (const x of [130, 200, 300]) {
    await touch('touchMove', x);
  }
  await expect(card).toHaveCSS('transform', /, 200, 0\)$/);
  await touch('touchCancel');
  await expect(card).toHaveCSS('transform', /, 0, 0\)$/);
  await page.waitForTimeout(600);
  expect(getVotes(service)).toEqual([]);
});

test('moving on is a skip, going back is none, and a sign-out leaves nothing behind', async ({
  service,
  openApp,
}) => {
  service.answer(FEED, { id: 'feed', data: makeLooks('a', 20) });
  const page = await openApp({ signedInAs: tess, allowedErrors: /401/ });
  const countVotes = () => getVotes(service).length;
  await turnTo(page, 1);
  await expect
    .poll(() => getVotes(service))
    .toEqual([{ recommended: [], disapproved: [], skipped: ['a1'] }]);
  await turnTo(page, 0);
  await turnTo(page, 1);
  await turnTo(page, 2);
  await expect.poll(() => getVotes(service).at(-1)).toMatchObject({ skipped: ['a2'] });
  expect(countVotes()).toBe(2);

  // The service ends the session.
  const policies = () => service.requestsTo('GET /api/v1/post/vote-policy').length;
  const policiesBefore = policies();
  service.answer('GET /api/user/me/v2', { status: 401, body: { code: 'AUTH014' }, times: 1 });
  service.tell('userEmailVerified', { emailVerified: true });
  await expect.poll(policies).toBeGreaterThan(policiesBefore);
  await expect(page.getByTestId('creditsButton')).toHaveText(/^\$0\.00/);

  await page.getByRole('tab', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.getByText('Continue as google@mivo.test').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByTestId('creditsButton')).toBeVisible();
  expect(countVotes()).toBe(2);
});

test('on a busy phone, too, a flick turns one page and skips one look', async ({
  service,
  openApp,
}) => {
  service.answer(FEED, { id: 'feed', data: makeLooks('a', 20) });
  const page = await openApp({ signedInAs: tess });
  await expect(page.getByTestId('upvoteButton').first()).toBeVisible();
  const client = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    client.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 195, y }] : [] });
  await page.evaluate(() => {
    const work = () => {
      const end = performance.now() + 300;
      while (performance.now() < end) {}
      requestAnimationFrame(work);
    };
    work();
  });
  const deck = page.getByTestId('swiper');
  const getPlace = () => deck.evaluate(view => view.scrollTop / view.clientHeight);
  for (const [index, skipped] of [['a1'], ['a1', 'a2']].entries()) {
    // A busy page answers late, and the finger doesn't wait for it.
    const sent = [touch('touchStart', 780)];
    for (const y of [660, 540, 420, 300, 180]) {
      await new Promise(resolve => setTimeout(resolve, 8));
      sent.push(touch('touchMove', y));
    }
    await Promise.all([...sent, touch('touchEnd')]);
    await expect
      .poll(() => getVotes(service).flatMap(body => Object(body).skipped))
      .toEqual(skipped);
    await page.waitForTimeout(1000);
    expect(await getPlace()).toBe(index + 1);
  }
});

test('a guest earns by the policy, keeps it over a restart, and sends nothing', async ({
  service,
  openApp,
}) => {
  service.answer('GET /api/v1/post/vote-policy', {
    data: [
      { votes: 10, credits: 0.05 },
      { votes: 30, credits: 0.02 },
    ],
  });
  service.answer(FEED, { id: 'feed', data: makeLooks('a', 20) });
  const skipped = makeLooks('s', 14).map(({ _id }) => _id);
  const page = await openApp({
    stored: {
      ...HAS_PREFERENCE,
      '@state/guestVotes': { recommended: [], disapproved: [], skipped },
    },
  });
  const credits = page.getByTestId('creditsButton');
  await expect(credits).toHaveText(/^\$0\.58/);
  await turnTo(page, 1);
  await expect(credits).toHaveText(/^\$0\.60/);
  await page.getByTestId('upvoteButton').nth(1).click();
  await expect(credits).toHaveText(/^\$0\.62/);

  await page.reload();
  await expect(credits).toHaveText(/^\$0\.62/);
  expect(getVotes(service)).toEqual([]);
});

test('the Tab key leads from the look in front to the tabs, and skips no look', async ({
  service,
  openApp,
}) => {
  service.answer(FEED, { id: 'feed', data: makeLooks('a', 12) });
  const page = await openApp({ stored: HAS_PREFERENCE });
  const tab = page.getByRole('tab', { name: 'Feed' });
  await expect(tab).toBeVisible();
  const deck = page.getByTestId('swiper');
  await deck.focus();
  await expect
    .poll(
      async () => {
        await page.keyboard.press('Tab');
        return tab.evaluate(view => view === document.activeElement);
      },
      // A busy machine takes a second for each of a dozen presses.
      { intervals: [20], timeout: 60_000 },
    )
    .toBe(true);
  expect(await deck.evaluate(view => view.scrollTop)).toBe(0);
});

test('the vote buttons stay halfway up a window that changes', async ({ service, openApp }) => {
  service.answer(FEED, { id: 'feed', data: makeLooks('a', 3) });
  const page = await openApp({ stored: HAS_PREFERENCE });
  const button = page.getByTestId('upvoteButton').first();
  const getMiddle = () =>
    button.evaluate(view => {
      const { top, bottom } = view.getBoundingClientRect();
      return (top + bottom) / 2;
    });
  await expect(button).toBeVisible();
  await expect.poll(getMiddle).toBe(422);
  await page.setViewportSize({ width: 390, height: 600 });
  await expect.poll(getMiddle).toBe(300);
});
