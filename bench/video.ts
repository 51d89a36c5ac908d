import type { Browser, Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { aPost } from '../service/builders/aPost';
import { type Service, startService } from '../service/startService';
import { openPhone } from './browser';

const TURNS = Number(process.env["TURNS"] ?? 50);
/** Milliseconds for which the customer looks at each look. */
const LOOK = 400;

type Bench = {
  /** From the rest of the page in front to the first frame of its clip on the screen. */
  measure: (turn: number) => Promise<number>;
};

/** Runs in the page. Clips tell of their first frame as soon as they stand there. */
const watch = (swiper: string) => {
  const drawn = new WeakMap<Element, number>();
  const known = new WeakSet<Element>();
  const nextFrame = () => new Promise<number>(resolve => requestAnimationFrame(resolve));
  const follow = () => {
    for (const video of document.querySelectorAll('video')) {
      if (!known.has(video)) {
        known.add(video);
        video.requestVideoFrameCallback(() => drawn.set(video, performance.now()));
      }
    }
    requestAnimationFrame(follow);
  };
  requestAnimationFrame(follow);

  const findInFront = () =>
    [...document.querySelectorAll('video')].find(
      video => Math.abs(video.getBoundingClientRect().top) < 2,
    );
  const measure = async (turn: number) => {
    const deck = document.querySelector(swiper) as HTMLElement;
    const start = performance.now();
    while (Math.abs(deck.scrollTop - turn * deck.clientHeight) > 1) {
      if (performance.now() - start > 5000) return -deck.scrollTop / deck.clientHeight;
      await nextFrame();
    }
    const rest = performance.now();
    for (;;) {
      const video = findInFront();
      // A poster lies over the clip until it is taken away.
      if (video && drawn.has(video) && !video.nextElementSibling) {
        return performance.now() - rest;
      }
      if (performance.now() - rest > 5000) {
        return 5000;
      }
      await nextFrame();
    }
  };
  Object.assign(window, { bench: { measure } });
};

const goThrough = async (page: Page) => {
  const times: number[] = [];
  await page.mouse.move(195, 600);
  for (let turn = 1; turn <= TURNS + 1; turn += 1) {
    const result = page.evaluate(
      at => (window as unknown as { bench: Bench }).bench.measure(at),
      turn,
    );
    await page.mouse.wheel(0, 600);
    const time = await result; if (process.env["DBG"]) console.log(turn, time);
    // The deck loads nothing ahead before the first turn.
    if (turn > 1) {
      times.push(time);
    }
    await page.waitForTimeout(LOOK);
  }
  return times;
};

/** A customer of whom the Feed has nothing left to ask: its prompts would cover the deck. */
const signIn = ({ world }: Service) => {
  const user = aCustomer({
    feedPreference: 'for-women',
    cosmeticsPreference: { hairType: 'wavy', skinType: 'dry', skinTone: 'light' },
  });
  const { expires_in, ...tokens } = world.accounts.issue(world.accounts.add(user));
  return {
    '@state/intro': { introState: 'SHOW_SIGNUP', randomNumber: 100 },
    '@api/auth': { data: { user }, loading: false },
    '@state/credentials': { ...tokens, expiresTs: Date.now() + expires_in },
  };
};

export const measureVideo = async (browser: Browser, app: string, rate?: number) => {
  const service = await startService({ site: app });
  // Each look has a clip of its own: none comes from the browser's cache.
  const looks = Array.from({ length: TURNS + 10 }, (_, index) => {
    const look = aPost({ _id: `look${index}` });
    return { ...look, video: { ...look.video, hls: `${look.video?.hls}?look=${index}` } };
  });
  service.answer('POST /api/v5/feed', { id: 'feed', data: looks });
  service.answer('POST /api/v5/feed/curated/:hash', { id: 'feed', data: looks });
  const { page, close } = await openPhone(browser, rate);
  await page.addInitScript(
    entries => {
      for (const [key, state] of Object.entries(entries)) {
        localStorage.setItem(key, JSON.stringify({ version: 0, state }));
      }
    },
    signIn(service),
  );
  await page.addInitScript(watch, '[data-testid=swiper]');
  await page.goto(service.url);
  await page.getByTestId('upvoteButton').first().waitFor();
  await page.waitForTimeout(1500);
  const ours = await goThrough(page);
  await close();
  await service.close();
  return ours;
};
