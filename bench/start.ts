import type { Browser } from '@playwright/test';
import { startService } from '../service/startService';
import { openPhone } from './browser';

const ROUNDS = 9;

/** Runs in the page. Playwright's own waiting looks only every half second. */
const watchFor = (selector: string) => {
  const observer = new MutationObserver(() => {
    if (document.querySelector(selector)) {
      observer.disconnect();
      performance.mark('seen');
    }
  });
  observer.observe(document, { childList: true, subtree: true });
};

const open = async (browser: Browser, url: string, selector: string, megabits?: number) => {
  const { page, devtools, close } = await openPhone(browser);
  if (megabits) {
    const bytesPerSecond = (megabits * 1_000_000) / 8;
    await devtools.send('Network.enable');
    await devtools.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: 0,
      downloadThroughput: bytesPerSecond,
      uploadThroughput: bytesPerSecond,
    });
  }
  await page.addInitScript(watchFor, selector);
  await page.goto(url, { waitUntil: 'commit' });
  await page.locator(selector).first().waitFor({ state: 'attached' });
  const time = await page.evaluate(
    () => performance.getEntriesByName('seen')[0]?.startTime ?? Number.NaN,
  );
  await close();
  return time;
};

/**
 * From opening the address to the first look in the page, against an app that draws one text. With
 * `megabits`, both come over a line of so many Mbit/s.
 */
export const measureStart = async (
  browser: Browser,
  app: string,
  bare: string,
  megabits?: number,
) => {
  const ours = await startService({ site: app });
  const theirs = await startService({ site: bare });
  const times = { ours: [] as number[], theirs: [] as number[] };
  // In turns, so that whatever else the machine does weighs on both.
  for (let round = 0; round < ROUNDS; round += 1) {
    times.theirs.push(await open(browser, theirs.url, '[data-testid=first]', megabits));
    times.ours.push(await open(browser, ours.url, '[data-testid=PostContainer]', megabits));
  }
  await Promise.all([ours.close(), theirs.close()]);
  // A busy machine only adds to a time: the shortest says the most.
  return { ours: Math.min(...times.ours), theirs: Math.min(...times.theirs) };
};
