import { type Browser, type CDPSession, chromium, type Page } from '@playwright/test';
import { NO_INTRO } from '../test/intro';

/** A phone is about this much slower than the machine that measures. */
const SLOWER = 4;

export const openBrowser = () =>
  chromium.launch({
    executablePath: process.env['BROWSER_PATH'] || undefined,
    args: [
      '--disable-background-networking',
      '--autoplay-policy=no-user-gesture-required',
      '--use-fake-device-for-media-stream',
    ],
  });

/** A fresh phone: nothing cached, a slow processor, and nothing kept but that it has no intro. */
export const openPhone = async (browser: Browser, rate = SLOWER) => {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
  });
  // tsx (esbuild) wraps every named function in a call of `__name`, also those that Playwright runs
  // in the page.
  await context.addInitScript('globalThis.__name = value => value');
  await context.addInitScript(entries => {
    // A blank page has no storage.
    if (location.protocol.startsWith('http')) {
      for (const [key, state] of Object.entries(entries)) {
        localStorage.setItem(key, JSON.stringify({ version: 0, state }));
      }
    }
  }, NO_INTRO);
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate });
  return { page, devtools, close: () => context.close() };
};

/** Megabytes that the page's scripts hold on to. */
export const readMemory = async ({ page, devtools }: Awaited<ReturnType<typeof openPhone>>) => {
  // Several garbage collections: what one finalises, only the next frees.
  for (let round = 0; round < 4; round += 1) {
    await devtools.send('HeapProfiler.collectGarbage');
    await page.waitForTimeout(100);
  }
  const { usedSize } = await devtools.send('Runtime.getHeapUsage');
  return usedSize / 1e6;
};

export const median = (values: readonly number[]) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

export const percentile = (values: readonly number[], part: number) =>
  [...values].sort((a, b) => a - b)[Math.floor(part * (values.length - 1))] ?? Number.NaN;

/** The times between two drawn frames while something goes on, in milliseconds. */
export const measureFrames = async (page: Page, run: () => Promise<void>) => {
  await page.evaluate(() => {
    const frames: number[] = [];
    const state = { frames, isRunning: true };
    Object.assign(window, { benchFrames: state });
    let last = performance.now();
    const step = (now: number) => {
      frames.push(now - last);
      last = now;
      if (state.isRunning) {
        requestAnimationFrame(step);
      }
    };
    requestAnimationFrame(step);
  });
  await run();
  return page.evaluate(() => {
    const state = (window as unknown as { benchFrames: { frames: number[]; isRunning: boolean } })
      .benchFrames;
    state.isRunning = false;
    return state.frames.slice(1);
  });
};

/** Until transitions have ended and the page has had time to spare for a while. */
export const waitForRest = (page: Page) =>
  page.evaluate(async () => {
    for (let round = 0; round < 4; round += 1) {
      await new Promise(done => setTimeout(done, 100));
      await new Promise(done => requestIdleCallback(done, { timeout: 2000 }));
    }
  });

/** Milliseconds that the page's thread works while something goes on. */
export const measureWork = async (devtools: CDPSession, run: () => Promise<unknown>) => {
  const read = async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN);
  };
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const before = await read();
  await run();
  const after = await read();
  await devtools.send('Performance.disable');
  return after - before;
};
