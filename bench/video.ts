import type { Browser, Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { aPost } from '../service/builders/aPost';
import { type Service, startService } from '../service/startService';
import { RECENTLY_MOUNTED_TIMEOUT } from '../src/state/feed/constants';
import { openPhone } from './browser';

const LOOKS = 50;
/** Milliseconds for which the customer looks at each of them. */
const STAY = 400;
/** A phone's connection: bytes a second, and the round trip in milliseconds. */
const NETWORK = { downloadThroughput: 1.5e6, uploadThroughput: 5e5, latency: 60, offline: false };

export type ClipTimes = {
  /** Milliseconds from a page settling to the first frame of its clip on the screen. */
  first: number;
  /** Milliseconds from a page settling to a frame of its clip as it plays. */
  playing: number;
};

/** Runs in the page: notes when clips show their first frames, and measures a turn of the deck. */
const watch = () => {
  const drawn = new WeakSet<HTMLVideoElement>();
  const known = new WeakSet<HTMLVideoElement>();
  const nextFrame = () => new Promise(resolve => requestAnimationFrame(resolve));
  const follow = () => {
    for (const video of document.querySelectorAll('video')) {
      if (!known.has(video)) {
        known.add(video);
        video.requestVideoFrameCallback(() => drawn.add(video));
      }
    }
    requestAnimationFrame(follow);
  };
  requestAnimationFrame(follow);

  const waitFor = async (getIsThere: () => boolean) => {
    const start = performance.now();
    while (!getIsThere()) {
      if (performance.now() - start > 5000) {
        throw new Error('The clip never came');
      }
      await nextFrame();
    }
  };
  const measure = async (index: number): Promise<ClipTimes> => {
    const deck = document.querySelector('[data-testid=swiper]') as HTMLElement;
    await waitFor(() => Math.abs(deck.scrollTop - index * deck.clientHeight) < 1);
    const rest = performance.now();
    let video: HTMLVideoElement | undefined;
    await waitFor(() => {
      video = [...document.querySelectorAll('video')].find(
        ({ parentElement }) => Math.abs(parentElement?.getBoundingClientRect().top ?? 9) < 2,
      );
      // The element after the clip is its poster, which covers it.
      return !!video && drawn.has(video) && !video.nextElementSibling;
    });
    const first = performance.now() - rest;
    let isPlaying = false;
    const look = () => {
      isPlaying = !video?.paused;
      video?.requestVideoFrameCallback(look);
    };
    video?.requestVideoFrameCallback(look);
    await waitFor(() => isPlaying);
    return { first, playing: performance.now() - rest };
  };
  Object.assign(window, { measure });
};

const goThrough = async (page: Page) => {
  const times: ClipTimes[] = [];
  await page.mouse.move(195, 600);
  for (let index = 1; index <= LOOKS; index += 1) {
    const [time] = await Promise.all([
      page.evaluate(
        at => (window as unknown as { measure(index: number): Promise<ClipTimes> }).measure(at),
        index,
      ),
      page.mouse.wheel(0, 600),
    ]);
    times.push(time);
    await page.waitForTimeout(STAY);
  }
  return times;
};

/** A customer of whom the Feed has nothing to ask: its prompts would cover the deck. */
const signIn = ({ world, answer }: Service) => {
  answer('GET /social/quiz/questions/:name/v1', { data: {} });
  const user = aCustomer({
    feedPreference: 'for-women',
    cosmeticsPreference: { hairType: 'wavy', skinType: 'dry', skinTone: 'light' },
  });
  const { expires_in, ...tokens } = world.accounts.issue(world.accounts.add(user));
  return {
    '@state/intro': { introState: 'SHOW_SIGNUP', randomNumber: 100 },
    '@state/appReview': { lastOpen: Date.now() },
    '@api/auth': { data: { user }, loading: false },
    '@state/credentials': { ...tokens, expiresTs: Date.now() + expires_in },
  };
};

/** The same clips in a deck that does nothing but load and play them. */
const makeBareDeck = (clips: readonly string[]) => `<!doctype html>
<style>
  body { margin: 0 }
  main { height: 100vh; overflow-y: scroll; scroll-snap-type: y mandatory }
  div { height: 100vh; scroll-snap-align: start; scroll-snap-stop: always }
  video { width: 100%; height: 100%; object-fit: cover }
</style>
<main data-testid="swiper">${clips.map(() => '<div></div>').join('')}</main>
<script>
  const clips = ${JSON.stringify(clips)};
  const deck = document.querySelector('main');
  const show = () => {
    const front = Math.round(deck.scrollTop / deck.clientHeight);
    [...deck.children].forEach((page, index) => {
      const isNear = index >= front - 1 && index <= front + 2;
      if (isNear && !page.firstChild) {
        page.innerHTML = '<video muted loop playsinline preload="auto" src="' + clips[index] + '">';
      } else if (!isNear) {
        page.replaceChildren();
      }
      if (index === front) page.firstChild.play(); else page.firstChild?.pause();
    });
  };
  deck.addEventListener('scrollend', show);
  show();
</script>`;

/** Goes through 50 looks whose clips were due to load ahead, and through the same clips alone. */
export const measureVideo = async (browser: Browser, app: string) => {
  const service = await startService({ site: app });
  // Each look has an address of its own: no clip comes from the browser's cache.
  const looks = Array.from({ length: LOOKS + 10 }, (_, index) => {
    const look = aPost({ _id: `look${index}` });
    return { ...look, video: { ...look.video, hls: `${look.video?.hls}?look=${index}` } };
  });
  service.answer('POST /api/v5/feed', { id: 'feed', data: looks });

  const run = async (open: (page: Page) => Promise<unknown>) => {
    const { page, devtools, close } = await openPhone(browser);
    await page.addInitScript(watch);
    await open(page);
    await devtools.send('Network.emulateNetworkConditions', NETWORK);
    const times = await goThrough(page);
    await close();
    return times;
  };
  const theirs = await run(async page => {
    await page.route('**/bare', route =>
      route.fulfill({
        contentType: 'text/html',
        body: makeBareDeck(looks.map(({ video }) => `${video.hls}&bare`)),
      }),
    );
    await page.goto(`${service.url}bare`);
    await page.waitForTimeout(1000);
  });
  const ours = await run(async page => {
    await page.addInitScript(entries => {
      for (const [key, state] of Object.entries(entries)) {
        localStorage.setItem(key, JSON.stringify({ version: 0, state }));
      }
    }, signIn(service));
    await page.goto(service.url);
    await page.getByTestId('upvoteButton').first().waitFor();
    // Just started, the deck loads nothing ahead.
    await page.waitForTimeout(RECENTLY_MOUNTED_TIMEOUT + 1000);
  });
  await service.close();
  return { ours, theirs };
};
