import type { Browser, CDPSession, Page } from '@playwright/test';
import type { NavigationState } from '@react-navigation/native';
import { openPage } from '../e2e/app';
import { findApp, openRoute } from '../e2e/openRoute';
import { startService } from '../service/startService';
import { putInCart } from '../service/world/payments/seed';
import type { RouteName } from '../src/routes/names';
import { median, openPhone, waitForRest } from './browser';

const ROUNDS = 5;
const PATIENCE = 120_000;
const EMPTY = { selector: '[data-testid=empty]' };

type Content = { selector: string; text?: string };

type Way = {
  route: RouteName;
  /** The screen on which the tap falls. */
  from: [RouteName, object?];
  tap: string;
  content: Content;
};

const WAYS: Readonly<Record<string, Way>> = {
  Cart: {
    route: 'VirtualCloset',
    from: ['More'],
    tap: '[role=tab][aria-label^=Cart]',
    content: { selector: '[data-testid^=ClosetRow-]' },
  },
  Shop: {
    route: 'NewDiscover',
    from: ['More'],
    tap: '[role=tab][aria-label=Shop]',
    content: { selector: '[role=button]', text: 'Dresses' },
  },
  Profile: {
    route: 'Profile',
    from: ['More'],
    tap: '[data-testid=ProfileMyProfile]',
    content: { selector: '[data-testid=ProfileFollowers]' },
  },
  Product: {
    route: 'Product',
    from: ['DiscoverMoreProducts', { label: 'Newest', query: { sort: 'new' } }],
    tap: '[data-testid=ProductContainer]',
    content: { selector: '[data-testid=ProductTitle]' },
  },
};

type ScreenElement = { props?: { name?: string; component?: { type: () => unknown } } };
type Fiber = { memoizedProps?: { children?: unknown }; child?: Fiber; sibling?: Fiber };

/**
 * Runs in the page: a switch between a route's screen and an empty one. The tap, the guard and the
 * navigator stay the app's own, and the app needs no route for the bench.
 */
const makeSwitch = (route: string) => {
  const root = Object.entries<Fiber>(Object(document.getElementById('root')));
  const waiting = [root.find(([key]) => key.startsWith('__reactContainer$'))?.[1]];
  for (const fiber of waiting) {
    const children = fiber?.memoizedProps?.children;
    const screens: (ScreenElement | null)[] = Array.isArray(children) ? children : [];
    const screen = screens.find(child => child?.props?.name === route);
    const memo = screen?.props?.component;
    if (memo) {
      const real = memo.type;
      const props = { 'data-testid': 'empty', children: route };
      const empty = () => ({ ...screen, type: 'div', props });
      return (isEmpty: boolean) => {
        memo.type = isEmpty ? empty : real;
      };
    }
    waiting.push(...[fiber?.sibling, fiber?.child].flatMap(next => next ?? []));
  }
  throw new Error(`No navigator has ${route}`);
};

/** Runs in the page: stamps the next tap, and the end of the first frame that has the content. */
const watchTap = ({ selector, text = '' }: Content) => ({
  done: new Promise<void>(resolve => {
    const look = () => {
      const options = { opacityProperty: true, visibilityProperty: true };
      const isThere = [...document.querySelectorAll(selector)].some(
        view => view.textContent.includes(text) && view.checkVisibility(options),
      );
      if (!isThere) {
        requestAnimationFrame(look);
        return;
      }
      // Or whatever the app has queued meanwhile would count as part of the frame.
      void scheduler.postTask(
        () => {
          console.timeStamp('content');
          resolve();
        },
        { priority: 'user-blocking' },
      );
    };
    const start = () => {
      console.timeStamp('tap');
      requestAnimationFrame(look);
    };
    window.addEventListener('click', start, { capture: true, once: true });
  }),
});

/** `ts` and `dur` are by the clock, `tts` and `tdur` the thread's own time; all in microseconds. */
type TraceEvent = Partial<Record<'tid' | 'ts' | 'dur' | 'tts' | 'tdur', number>> & {
  name?: string;
  args?: { data?: { message?: string } };
};
type Time = { clock: number; processor: number; drawing: number };

const DRAWING = new Set<unknown>([
  'UpdateLayoutTree',
  'Layout',
  'PrePaint',
  'Paint',
  'Layerize',
  'Commit',
]);

/** What the browser spends on styles, layout and paint, however fast the script is. */
const sumDrawing = (events: readonly TraceEvent[], from?: TraceEvent, to?: TraceEvent) => {
  const steps = events
    .filter(({ name, tid }) => DRAWING.has(name) && tid === from?.tid)
    .sort((a, b) => Number(a.ts) - Number(b.ts));
  let sum = 0;
  let countedUntil = Number(from?.ts);
  for (const { ts = 0, dur = 0, tdur = 0 } of steps) {
    // A paint holds those of its layers.
    if (ts >= countedUntil && ts < Number(to?.ts)) {
      sum += tdur;
      countedUntil = ts + dur;
    }
  }
  return sum;
};

/** Only a trace tells how long the page's thread has worked between two stamps. */
const traceStamps = async (devtools: CDPSession, run: () => Promise<void>): Promise<Time> => {
  const events: TraceEvent[] = [];
  const collect = ({ value }: { value: object[] }) => events.push(...value);
  devtools.on('Tracing.dataCollected', collect);
  await devtools.send('Tracing.start', { categories: '-*,devtools.timeline' });
  await run();
  const complete = new Promise(done => devtools.once('Tracing.tracingComplete', done));
  await devtools.send('Tracing.end');
  await complete;
  devtools.off('Tracing.dataCollected', collect);
  const [tap, content] = ['tap', 'content'].map(stamp =>
    events.find(({ args }) => args?.data?.message === stamp),
  );
  return {
    clock: (Number(content?.ts) - Number(tap?.ts)) / 1000,
    processor: (Number(content?.tts) - Number(tap?.tts)) / 1000,
    drawing: sumDrawing(events, tap, content) / 1000,
  };
};

/** Gives the way back to where the app now stands. A tab gets a new key: it is then built anew. */
const keepPlace = async (page: Page, route: RouteName) => {
  const back = await (await findApp(page)).evaluateHandle(({ navigator }, name) => {
    const kept = JSON.stringify(navigator.getRootState());
    return () => {
      const state: NavigationState = JSON.parse(kept, (_, value) =>
        value?.name === name ? { name, key: `${name}-${performance.now()}` } : value,
      );
      navigator.resetRoot(state);
    };
  }, route);
  return () => back.evaluate(go => go());
};

const measureWay = async (page: Page, devtools: CDPSession, way: Way) => {
  await openRoute(page, ...way.from);
  const target = page.locator(way.tap).first();
  await target.waitFor();
  const goBack = await keepPlace(page, way.route);
  const setEmpty = await page.evaluateHandle(makeSwitch, way.route);

  const open = async (isEmpty: boolean) => {
    const content: Content = isEmpty ? EMPTY : way.content;
    await setEmpty.evaluate((set, to) => set(to), isEmpty);
    const watching = await page.evaluateHandle(watchTap, content);
    await target.hover();
    await waitForRest(page);
    const time = await traceStamps(devtools, async () => {
      await page.mouse.down();
      await page.mouse.up();
      await watching.evaluate(({ done }) => done);
    });
    await waitForRest(page);
    await goBack();
    await page
      .locator(content.selector, { hasText: content.text })
      .first()
      .waitFor({ state: 'detached' });
    return time;
  };

  // The first visit loads the code and the data.
  await open(false);
  const times = { ours: [] as Time[], theirs: [] as Time[] };
  for (let round = 0; round < ROUNDS; round += 1) {
    times.theirs.push(await open(true));
    times.ours.push(await open(false));
  }
  const pairOf = (field: keyof Time) => ({
    ours: median(times.ours.map(time => time[field])),
    theirs: median(times.theirs.map(time => time[field])),
  });
  return { clock: pairOf('clock'), processor: pairOf('processor'), drawing: pairOf('drawing') };
};

/** From a tap to a screen's first content, and to an empty screen behind the same tap. */
export async function* measureOpenings(browser: Browser, app: string) {
  const service = await startService({ site: app });
  const account = service.world.accounts.find('cleo@mivo.test');
  if (!account) {
    throw new Error('The world has lost its creator');
  }
  for (const family of ['tilda-wrap-dress', 'isla-pleated-dress']) {
    putInCart(service.world, account, family);
  }
  const { page, devtools, close } = await openPhone(browser);
  page.setDefaultTimeout(PATIENCE);
  await openPage(page, service, {
    signedInAs: account.user,
    stored: { '@state/explainers': { CART_SWIPERS: { isSeen: true } } },
  });
  await page.getByRole('tab', { name: /^Cart/ }).waitFor();
  for (const [name, way] of Object.entries(WAYS)) {
    yield { name, ...(await measureWay(page, devtools, way)) };
  }
  await close();
  await service.close();
}
