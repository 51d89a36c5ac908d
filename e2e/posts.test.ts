/*
 * Tests the feed's deck of posts: which clips hold a player, what a post with missing parts shows,
 * how a failed clip recovers, and how a look is saved. Each test answers the feed request with
 * posts of its own before opening the app, so the order of the pages is known. The state of the
 * players is read from the video elements in the deck and polled, as it settles some time after a
 * turn.
 */
import type { Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { aPost } from '../service/builders/aPost';
import { expect, test } from './app';
import { FEED, makeLooks, turnTo } from './deck';

const bea = aCustomer({
  _id: 'bea',
  feedPreference: 'for-women',
  cosmeticsPreference: { hairType: 'wavy', skinType: 'dry', skinTone: 'light' },
});

/** Each clip that has a player, by the place of its page from the one in front. */
const readClips = (page: Page) =>
  page.getByTestId('swiper').evaluate(deck =>
    Object.fromEntries(
      [...deck.querySelectorAll('video')].map(video => {
        // The distance from the top in deck heights gives the place: in a deck 800 high, a page at
        // 1600 is number 2, and the one just passed is -1. Rounding absorbs small offsets.
        const { top } = (video.parentElement as Element).getBoundingClientRect();
        const state = video.paused ? `waits at ${video.currentTime}` : 'plays';
        // Any element after the clip covers it.
        const isCovered = !!video.nextElementSibling;
        return [Math.round(top / deck.clientHeight), isCovered ? 'covered' : state];
      }),
    ),
  );

test('clips wait at their first frame, and give their players back once they are far', async ({
  service,
  openApp,
}) => {
  service.answer(FEED, { id: 'feed', data: makeLooks('a', 12) });
  const page = await openApp({ signedInAs: bea });
  // At the start the clip in front is the only one with a player. The others get theirs after the
  // first turn.
  await expect.poll(() => readClips(page)).toEqual({ 0: 'plays' });
  await turnTo(page, 1);
  // The clip in front plays, and the next two are loaded but have not moved from their first
  // frame.
  const ahead = { 0: 'plays', 1: 'waits at 0', 2: 'waits at 0' };
  // The clip behind stopped wherever it was, so any state will do. The comparison is exact, so a
  // player on a page farther away fails it.
  await expect.poll(() => readClips(page)).toEqual({ ...ahead, [-1]: expect.any(String) });
  for (const index of [2, 3, 4]) {
    await turnTo(page, index);
  }
  // Three turns later the picture is the same, which shows that the players left behind were given
  // back and not piled up.
  await expect.poll(() => readClips(page)).toEqual({ ...ahead, [-1]: expect.any(String) });
});

test('a post that lacks its video, its owner or its product shows what it has', async ({
  service,
  openApp,
}) => {
  // The first post has just these three fields: no video, no owner and no product.
  const { _id, mediaType, image } = aPost({ _id: 'bare' });
  service.answer(FEED, {
    id: 'feed',
    data: [
      { _id, mediaType, image },
      aPost({ _id: 'noOwner', user: undefined }),
      aPost({ _id: 'noProduct', item: undefined }),
      aPost({ _id: 'nothing', video: undefined, image: undefined, user: undefined }),
      ...makeLooks('a', 3),
    ],
  });
  const page = await openApp({ signedInAs: bea });
  const shown = page.getByTestId('PostContainer');
  await expect(shown.first().getByTestId('PostImage').first()).toBeVisible();
  await expect(shown.first().locator('video')).toHaveCount(0);
  for (const index of [1, 2, 3, 4]) {
    await turnTo(page, index);
    // The index stops at 2, because pages farther back leave the deck: for pages 1, 2, 3 and 4 the
    // button in front is number 1, 2, 2 and 2.
    await expect(page.getByTestId('upvoteButton').nth(Math.min(index, 2))).toBeInViewport();
  }
  // Page 4 is the first complete look after the four bare ones, and it must play despite them. Its
  // neighbours do not matter here.
  await expect.poll(() => readClips(page)).toMatchObject({ 0: 'plays' });
});

test('a clip that does not load leaves its poster, and a tap asks for it again', async ({
  service,
  openApp,
  page: tab,
}) => {
  const look = aPost({ _id: 'a' });
  // The mark at the end of the address lets the route below stop this clip alone, while the others
  // load.
  const hls = `${look.video?.hls}?broken`;
  service.answer(FEED, {
    id: 'feed',
    data: [{ ...look, video: { ...look.video, hls } }, ...makeLooks('b', 3)],
  });
  let isBroken = true;
  // Set up before the app opens, so that the first request is caught too. The flag is read at each
  // request, so changing it later is enough to let the clip through.
  await tab.route('**/*broken', route => (isBroken ? route.abort() : route.continue()));
  const page = await openApp({ signedInAs: bea, allowedErrors: /ERR_FAILED|exo error/ });
  const again = page.getByRole('button', { name: 'Try again' });
  await expect(again).toBeVisible();
  // Something lies over the video, so the customer sees the poster and the button, not an empty
  // player.
  expect(await readClips(page)).toEqual({ 0: 'covered' });
  isBroken = false;
  await again.click();
  await expect.poll(() => readClips(page)).toEqual({ 0: 'plays' });
  await expect(again).toHaveCount(0);
});

test('a look can be saved from the share sheet', async ({ service, openApp }) => {
  const look = aPost({ _id: 'a' });
  service.world.looks.unshift(look);
  service.answer(FEED, { id: 'feed', data: [look, ...makeLooks('b', 3)] });
  const page = await openApp({ signedInAs: bea });
  await page.getByTestId('ShareIt').first().click();
  // The wait starts before the click and is awaited after it, as a quick download could otherwise
  // be missed.
  const saved = page.waitForEvent('download');
  await page.getByTestId('ShareModalSaveButton').click();
  expect((await saved).suggestedFilename()).toMatch(/^author_of_a_.+\.mp4$/);
  await expect(page.getByText('Video saved successfully!')).toBeVisible();
});
