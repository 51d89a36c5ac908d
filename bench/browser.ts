import { type Browser, chromium, type Page } from '@playwright/test';

/** A phone is about this much slower than the machine that measures. */
const SLOWER = 4;

export const openBrowser = () =>
  chromium.launch({
    executablePath: process.env['BROWSER_PATH'] || undefined,
    args: ['--disable-background-networking', '--autoplay-policy=no-user-gesture-required'],
  });

/** A fresh phone: nothing kept, nothing cached, and a slow processor. */
export const openPhone = async (browser: Browser, rate = SLOWER) => {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
  });
  // tsx (esbuild) wraps every named function in a call of `__name`, also those that Playwright runs
  // in the page.
  await context.addInitScript('globalThis.__name = value => value');
  const page = await context.newPage();
  const devtools = await context.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate });
  return { page, devtools, close: () => context.close() };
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
