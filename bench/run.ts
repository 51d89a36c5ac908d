// Prints the app's speed as ratios, both sides measured in the same run.
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { buildBareApp } from './bareApp';
import { openBrowser } from './browser';
import { measureDeck } from './deck';
import { measureDrag } from './drag';
import { measureStart } from './start';

type Pair = { ours: number; theirs: number };

const print = (what: string, { ours, theirs }: Pair, unit: string, reach: number) => {
  const ratio = ours / theirs;
  const verdict = ratio <= reach ? 'reached' : 'MISSED';
  console.log(
    `${verdict}  ${what}: ${ratio.toFixed(3)} (${ours.toFixed(1)} ${unit} against ${theirs.toFixed(1)}; reach ${reach})`,
  );
};

const run = async () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'ostivan-bench-'));
  const app = process.env['WEB_BUILD'] || path.join(folder, 'app');
  if (!process.env['WEB_BUILD']) {
    spawnSync('node', ['scripts/buildWeb.mjs', app], { stdio: 'ignore' });
  }
  const bare = buildBareApp(path.join(folder, 'bare'));

  const result = path.join(folder, 'dispatch.json');
  spawnSync('npx', ['jest', '--config', 'bench/jest.config.js'], {
    stdio: 'ignore',
    env: { ...process.env, BENCH_RESULT: result },
  });
  print('one dispatch', JSON.parse(readFileSync(result, 'utf8')) as Pair, 'µs', 1 / 8);

  const browser = await openBrowser();
  print('the first look', await measureStart(browser, app, bare), 'ms', 2);
  print('frames under the finger', await measureDrag(browser, app), 'ms', 1.2);
  const { pages, videos, early, late } = await measureDeck(browser, app);
  print('memory after 200 looks', { ours: late, theirs: early }, 'MB', 1.1);
  print('pages alive', { ours: pages, theirs: 7 }, 'pages', 1);
  print('videos with a source', { ours: videos, theirs: 4 }, 'videos', 1);
  await browser.close();
  rmSync(folder, { recursive: true, force: true });
};

run().catch(error => {
  console.error(error);
  process.exit(1);
});
