import type { BrowserContext, Page } from '@playwright/test';
import { test as base, expect as baseExpect, openPage } from '../app';
import { findLeaks } from './leaks';
import { recordOutputs } from './outlets';

/** A life has many steps at which a busy machine may stall. */
export const expect = baseExpect.configure({ timeout: 30_000 });

type Fixtures = {
  /**
   * Fails the test if a secret shows in an event, a crash report, a log or an address. It watches
   * the test's own page, and each further context that it is given, which it closes at the end.
   */
  guardSecrets: (context: BrowserContext) => Promise<void>;
  /** Opens the app on a further customer's phone. */
  openOtherApp: (options: Parameters<typeof openPage>[2]) => Promise<Page>;
};

/** For the long tests that follow a customer across the subjects. */
export const test = base.extend<Fixtures>({
  guardSecrets: [
    async ({ page, service }, use, testInfo) => {
      testInfo.setTimeout(480_000);
      const recordings = [await recordOutputs(page.context())];
      const others: BrowserContext[] = [];
      await use(async context => {
        others.push(context);
        recordings.push(await recordOutputs(context));
      });
      const outputs = await Promise.all(recordings.map(end => end()));
      await Promise.all(others.map(context => context.close()));
      expect(findLeaks(outputs.flat(), service)).toEqual([]);
    },
    { auto: true },
  ],
  openOtherApp: async ({ browser, service, guardSecrets }, use) => {
    const errors: string[] = [];
    await use(async options => {
      const context = await browser.newContext();
      await guardSecrets(context);
      context.on('weberror', error => errors.push(String(error.error().stack)));
      return openPage(await context.newPage(), service, options);
    });
    expect(errors).toEqual([]);
  },
});
