import { aCustomer } from '../service/builders/aCustomer';
import { FREEZE_DELAY } from '../src/ui/Tabs/freezeDelay';
import { expect, test } from './app';
import { turnTo } from './deck';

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
