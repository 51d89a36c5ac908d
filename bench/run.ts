// Prints the app's speed as ratios, both sides measured in the same run.
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { buildBareApp, writeBareApp } from './bareApp';
import { median, openBrowser } from './browser';
import { measureDeck } from './deck';
import { measureDrag } from './drag';
import { countStartModules, MODULES_MARK } from './modules';
import { measureStart } from './start';
import { type ClipTimes, measureVideo } from './video';

type Pair = { ours: number; theirs: number };
type FeedEffects = { cards: number; tables: number };

const print = (what: string, { ours, theirs }: Pair, unit: string, reach: number) => {
  const ratio = ours / theirs;
  const verdict = ratio <= reach ? 'reached' : 'MISSED';
  console.log(
    `${verdict}  ${what}: ${ratio.toFixed(3)} (${ours.toFixed(1)} ${unit} against ${theirs.toFixed(1)}; reach ${reach})`,
  );
};

/** Milliseconds after its page has come to rest in which a clip that was loaded ahead must show. */
const SHOWS_WITHIN = 100;

const printClips = ({ ours, theirs }: Record<'ours' | 'theirs', ClipTimes[]>) => {
  const tell = (times: readonly number[]) =>
    `median ${median(times).toFixed(1)} ms, worst ${Math.max(...times).toFixed(1)} ms`;
  const list = (of: keyof ClipTimes) =>
    `${tell(ours.map(time => time[of]))}; a bare video: ${tell(theirs.map(time => time[of]))}`;
  const isReached = ours.every(({ first }) => first <= SHOWS_WITHIN);
  console.log(
    `${isReached ? 'reached' : 'MISSED'}  first frame of a clip at rest: ${list('first')}; reach ${SHOWS_WITHIN}`,
  );
  console.log(`         and its first frame in motion: ${list('playing')}`);
};

const run = async () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'ostivan-bench-'));
  const app = process.env['WEB_BUILD'] || path.join(folder, 'app');
  if (!process.env['WEB_BUILD']) {
    spawnSync('node', ['scripts/buildWeb.mjs', app], { stdio: 'ignore' });
  }
  const bareProject = path.join(folder, 'bare');
  writeBareApp(bareProject);
  const bare = buildBareApp(bareProject);

  const modules = await countStartModules(folder, bareProject);
  const againstMark = { ours: modules.ours, theirs: MODULES_MARK };
  print('modules that a phone runs before its first look', againstMark, 'modules', 1.1);
  console.log(`         that is against the mark; a bare app runs ${modules.theirs}`);

  // In sequence: run in parallel, they would slow each other down.
  spawnSync('npx', ['jest', '--config', 'bench/jest.config.js', '--runInBand'], {
    stdio: 'ignore',
    env: { ...process.env, BENCH_RESULTS: folder },
  });
  const read = (name: string) => JSON.parse(readFileSync(path.join(folder, name), 'utf8'));
  print('one dispatch', read('dispatch.json') as Pair, 'µs', 1 / 8);
  const { ours, theirs } = read('feed.json') as Record<keyof Pair, FeedEffects>;
  const pairOf = (field: keyof FeedEffects) => ({ ours: ours[field], theirs: theirs[field] });
  print('cards drawn for a feed answer that repeats', pairOf('cards'), 'cards', 0);
  print('entity tables that it replaces', pairOf('tables'), 'tables', 0);

  const browser = await openBrowser();
  print('the first look', await measureStart(browser, app, bare), 'ms', 2);
  print('the first look at 20 Mbit/s', await measureStart(browser, app, bare, 20), 'ms', 2);
  print('frames under the finger', await measureDrag(browser, app), 'ms', 1.2);
  const { pages, videos, early, late } = await measureDeck(browser, app);
  print('memory after 200 looks', { ours: late, theirs: early }, 'MB', 1.1);
  print('pages alive', { ours: pages, theirs: 7 }, 'pages', 1);
  print('videos with a source', { ours: videos, theirs: 4 }, 'videos', 1);
  printClips(await measureVideo(browser, app));
  await browser.close();
  rmSync(folder, { recursive: true, force: true });
};

run().catch(error => {
  console.error(error);
  process.exit(1);
});
