import type { Browser } from '@playwright/test';
import { aPost } from '../service/builders/aPost';
import { startService } from '../service/startService';
import { openPhone, readMemory } from './browser';

const FIRST = 50;
const LAST = 200;

/** Goes through 200 looks: how many pages and videos are alive, and what the memory does. */
export const measureDeck = async (browser: Browser, app: string) => {
  const service = await startService({ site: app });
  // Each look is new to the phone, and they all weigh the same.
  service.answer('POST /api/v5/feed', () => ({
    id: 'feed',
    data: Array.from({ length: 10 }, () => aPost()),
  }));
  const phone = await openPhone(browser, 1);
  const { page, close } = phone;
  await page.goto(service.url);
  await page.getByTestId('upvoteButton').first().waitFor();
  const most = { pages: 0, videos: 0 };
  let early = 0;
  for (let look = 1; look <= LAST; look += 1) {
    await page.getByTestId('swiper').evaluate((deck, at) => {
      deck.scrollTo({ top: at * deck.clientHeight, behavior: 'instant' });
    }, look);
    await page.waitForTimeout(180);
    const alive = await page.evaluate(() => ({
      pages: document.querySelectorAll('[data-testid=upvoteButton]').length,
      videos: document.querySelectorAll('video[src]').length,
    }));
    most.pages = Math.max(most.pages, alive.pages);
    most.videos = Math.max(most.videos, alive.videos);
    if (look === FIRST) {
      early = await readMemory(phone);
    }
  }
  const late = await readMemory(phone);
  await close();
  await service.close();
  return { ...most, early, late };
};
