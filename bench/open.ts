import type { Browser, CDPSession, Page } from '@playwright/test';
import type { NavigationState } from '@react-navigation/native';
import { openPage } from '../e2e/app';
import { findApp, openRoute } from '../e2e/openRoute';
import { startService } from '../service/startService';
import { putInCart } from '../service/world/payments/seed';
import type { RouteName } from '../src/routes/names';
import { openPhone, waitForRest } from './browser';
import { type Copier, makeCopier } from './plain';

const ROUNDS = 5;
const PATIENCE = 120_000;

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

/**
 * Runs in the page: a switch between a route's screen and a plain one, which draws what `copy` found
 * there. The tap, the guard and the navigator stay the app's own, and the app needs no route for the
 * bench.
 */
const makeSwitch = ({ copier, route }: { copier: Copier; route: string }) => {
  const [screen] = copier.findAll(({ memoizedProps }) => {
    const children = Object(memoizedProps).children;
    const screens: (ScreenElement | null)[] = Array.isArray(children) ? children : [];
    return screens.find(child => child?.props?.name === route && child.props.component);
  });
  const memo = screen?.props?.component;
  if (!memo) {
    throw new Error(`No navigator has ${route}`);
  }
  const real = memo.type;
  let plain: unknown[] = [];
  return {
    copy() {
      if (memo.type === real) {
        const [drawn] = copier.findAll(fiber =>
          Object.is(fiber.elementType, memo) ? fiber : undefined,
        );
        plain = copier.copyAll(drawn?.child ?? null);
      }
    },
    show(isPlain: boolean) {
      memo.type = isPlain ? () => plain : real;
    },
  };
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
      // This priority goes before what the app has queued, which would count as part of the frame.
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
  const copier = await page.evaluateHandle(makeCopier);
  const screen = await page.evaluateHandle(makeSwitch, { copier, route: way.route });

  const open = async (isPlain: boolean) => {
    await screen.evaluate(({ show }, to) => show(to), isPlain);
    const watching = await page.evaluateHandle(watchTap, way.content);
    await target.hover();
    await waitForRest(page);
    const time = await traceStamps(devtools, async () => {
      await page.mouse.down();
      await page.mouse.up();
      await watching.evaluate(async ({ done }, { copy }) => {
        await done;
        // Copied at once: the screen soon adds more to its first content.
        copy();
      }, screen);
    });
    await waitForRest(page);
    await goBack();
    await page
      .locator(way.content.selector, { hasText: way.content.text })
      .first()
      .waitFor({ state: 'detached' });
    return time;
  };

  // The first visit loads the code and the data, the second shows what the plain screen copies.
  await open(false);
  await open(false);
  const times = { ours: [] as Time[], theirs: [] as Time[] };
  for (let round = 0; round < ROUNDS; round += 1) {
    times.theirs.push(await open(true));
    times.ours.push(await open(false));
  }
  // A busy machine only adds to a time: the shortest says the most.
  const pairOf = (field: keyof Time) => ({
    ours: Math.min(...times.ours.map(time => time[field])),
    theirs: Math.min(...times.theirs.map(time => time[field])),
  });
  return { clock: pairOf('clock'), processor: pairOf('processor'), drawing: pairOf('drawing') };
};

/** From a tap to a screen's first content, and to the same views without the app behind them. */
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
