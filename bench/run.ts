// Prints the app's speed as ratios, both sides measured in the same run.
// `npm run bench -- drag deck` measures only the rows of those names.
import { execFileSync, spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { loadavg, tmpdir } from 'node:os';
import path from 'node:path';
import type { Browser } from '@playwright/test';
import { buildBareApp, writeBareApp } from './bareApp';
import { median, openBrowser } from './browser';
import { measureBusyShow } from './busyShow';
import { measureDeck } from './deck';
import { measureDrag } from './drag';
import { measureGrid } from './grid';
import { measureLiveDelay } from './liveDelay';
import { countStartModules, exportRelease, MODULES_MARK } from './modules';
import { countMounted } from './mounted';
import { measureOpenings } from './open';
import { measureStart } from './start';
import { type ClipTimes, measureVideo } from './video';

type Pair = { ours: number; theirs: number };
type FeedEffects = { cards: number; tables: number };

/**
 * Lower is better for each row: 150 against 100 is a ratio of 1.5, which misses a reach of 1.2. A
 * reach of 0 is met only when ours is 0.
 */
const print = (what: string, { ours, theirs }: Pair, unit: string, reach: number) => {
  const ratio = ours / theirs;
  const verdict = ratio <= reach ? 'reached' : 'MISSED';
  console.log(
    `${verdict}  ${what}: ${ratio.toFixed(3)} (${ours.toFixed(1)} ${unit} against ${theirs.toFixed(1)}; reach ${reach})`,
  );
};

/**
 * Gives figures without a verdict, to help explain the row above them.
 */
const printAside = (what: string, { ours, theirs }: Pair) =>
  console.log(`         ${what}: ${ours.toFixed(1)} ms against ${theirs.toFixed(1)}`);

/** Milliseconds after its page has come to rest in which a clip that was loaded ahead must show. */
const SHOWS_WITHIN = 100;

const printClips = ({ ours, theirs }: Record<'ours' | 'theirs', ClipTimes[]>) => {
  const tell = (times: readonly number[]) =>
    `median ${median(times).toFixed(1)} ms, worst ${Math.max(...times).toFixed(1)} ms`;
  const list = (of: keyof ClipTimes) =>
    `${tell(ours.map(time => time[of]))}; a bare video: ${tell(theirs.map(time => time[of]))}`;
  // Each of our clips must keep the limit: one at 101 ms misses, however good the median. The bare
  // video's times are shown only to compare.
  const isReached = ours.every(({ first }) => first <= SHOWS_WITHIN);
  console.log(
    `${isReached ? 'reached' : 'MISSED'}  first frame of a clip at rest: ${list('first')}; reach ${SHOWS_WITHIN}`,
  );
  console.log(`         and its first frame in motion: ${list('playing')}`);
};

/**
 * Keeps the first result for all later calls. For an async `make` that is the promise itself, so
 * `modules` and `mounted` wait for one and the same export.
 */
const once = <Made>(make: () => Made) => {
  let made: Made | undefined;
  return () => {
    made ??= make();
    return made;
  };
};

const folder = mkdtempSync(path.join(tmpdir(), 'ostivan-bench-'));
// Exit handlers cannot wait for async work, hence the synchronous removal. It also runs after
// `process.exit`.
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));

// Builds take long: each is made when a row first needs it.
const getApp = once(() => {
  // A build named in WEB_BUILD is measured as it stands, and it lies outside the folder that is
  // removed at exit.
  const app = process.env['WEB_BUILD'] || path.join(folder, 'app');
  if (!process.env['WEB_BUILD']) {
    execFileSync('node', ['scripts/buildWeb.mjs', app], { stdio: 'pipe' });
  }
  return app;
});
const getPhoneBundle = once(() => exportRelease(path.join(folder, 'phone')));
const getBareProject = once(() => {
  const project = path.join(folder, 'bare');
  writeBareApp(project);
  return project;
});

/**
 * With no names given, the rows run in the order of these keys.
 */
const ROWS: Readonly<Record<string, (browser: Browser) => Promise<void> | void>> = {
  async modules() {
    const { ours, theirs } = await countStartModules(await getPhoneBundle(), getBareProject());
    // The verdict is against the fixed mark, not the bare app: 1.1 times 1,216 allows 1,337
    // modules, and 1,338 miss.
    const againstMark = { ours, theirs: MODULES_MARK };
    print('modules that a phone runs before its first look', againstMark, 'modules', 1.1);
    console.log(`         that is against the mark; a bare app runs ${theirs}`);
  },
  async mounted() {
    for (const { name, components, views } of await countMounted(await getPhoneBundle())) {
      console.log(
        `         mounted on a phone before the first content of ${name}: ${components} components for ${views} views`,
      );
    }
  },
  store() {
    // In sequence: run in parallel, they would slow each other down.
    spawnSync('npx', ['jest', '--config', 'bench/jest.config.js', '--runInBand'], {
      stdio: 'ignore',
      env: { ...process.env, BENCH_RESULTS: folder },
    });
    const read = (name: string) => JSON.parse(readFileSync(path.join(folder, name), 'utf8'));
    // One dispatch may take at most an eighth of the other side's time.
    print('one dispatch', read('dispatch.json') as Pair, 'µs', 1 / 8);
    const { ours, theirs } = read('feed.json') as Record<keyof Pair, FeedEffects>;
    // The file groups by side and `print` wants one field of both sides, so this turns it around.
    const pairOf = (field: keyof FeedEffects) => ({ ours: ours[field], theirs: theirs[field] });
    print('cards drawn for a feed answer that repeats', pairOf('cards'), 'cards', 0);
    print('entity tables that it replaces', pairOf('tables'), 'tables', 0);
  },
  async start(browser) {
    // Both builds are ready before the first measurement, so building takes no processor time from
    // it.
    const [app, bare] = [getApp(), buildBareApp(getBareProject())];
    print('the first look', await measureStart(browser, app, bare), 'ms', 2);
    print('the first look at 20 Mbit/s', await measureStart(browser, app, bare, 20), 'ms', 2);
  },
  async drag(browser) {
    print('frames under the finger', await measureDrag(browser, getApp()), 'ms', 1.2);
  },
  async deck(browser) {
    const { pages, videos, early, late } = await measureDeck(browser, getApp());
    // The app is its own measure here: memory late in the run may be at most a tenth above the
    // early figure.
    print('memory after 200 looks', { ours: late, theirs: early }, 'MB', 1.1);
    // This 7 and the 4 below are fixed limits, not measurements. With a reach of 1, one more is a
    // miss.
    print('pages alive', { ours: pages, theirs: 7 }, 'pages', 1);
    print('videos with a source', { ours: videos, theirs: 4 }, 'videos', 1);
  },
  async open(browser) {
    // Each screen is printed as soon as it is measured. The loop has to run to its end, because
    // the generator closes its phone and service after the last screen.
    for await (const { name, processor, clock, drawing } of measureOpenings(browser, getApp())) {
      // Only processor time gets a verdict; the other two are printed aside.
      print(`from a tap to the first content of ${name}`, processor, 'ms', 2);
      printAside('that is processor time; by the clock', clock);
      printAside("of that, the browser's styles, layout and paint", drawing);
    }
  },
  async grid(browser) {
    const { frames, work, tiles } = await measureGrid(browser, getApp());
    print('processor time for a row of 1,000 products that scroll', work, 'ms', 1.6);
    printAside('the slowest frames meanwhile', frames);
    print('tiles drawn at the end, against the start', tiles, 'tiles', 1);
  },
  async video(browser) {
    printClips(await measureVideo(browser, getApp()));
  },
  async show(browser) {
    const { frames, memory, untouched } = await measureBusyShow(browser, getApp());
    print('frames of a show with 50 comments and hearts a second', frames, 'ms', 1.2);
    print('memory after 5,000 of them', memory, 'MB', 1.1);
    console.log(`         before the very first, with an empty chat: ${untouched.toFixed(1)} MB`);
  },
  async delay(browser) {
    const delay = await measureLiveDelay(browser, getApp());
    // The other side is a segment's length, so the ratio is the delay in segments: with segments
    // of 2 s, up to 10 s is within reach.
    print("from the host's camera to the viewer's picture", delay, 'ms', 5);
  },
};

const run = async (names: readonly string[]) => {
  const known = Object.keys(ROWS);
  // Checked before the browser opens, so a mistyped name fails at once and not after other rows
  // have run.
  const unknown = names.filter(name => !known.includes(name));
  if (unknown.length > 0) {
    throw new Error(`No row is called ${unknown.join(' or ')}. There are: ${known.join(', ')}`);
  }
  const browser = await openBrowser();
  // One row at a time, so that they do not compete for the processor. Given names run in their
  // given order.
  for (const name of names.length > 0 ? names : known) {
    const start = performance.now();
    await ROWS[name]?.(browser);
    const seconds = Math.round((performance.now() - start) / 1000);
    // The load average of the last minute helps to judge whether other work disturbed the row.
    console.log(`         (${name}: ${seconds} s, at a load of ${loadavg()[0]?.toFixed(1)})`);
  }
  await browser.close();
};

run(process.argv.slice(2)).catch(error => {
  console.error(error);
  // A browser or service left open by the failed row could keep the process alive, so it is ended
  // here.
  process.exit(1);
});
