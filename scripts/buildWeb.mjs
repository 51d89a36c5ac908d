// Writes the production browser build to dist/, for the server that the environment names.
import { spawnSync } from 'node:child_process';
import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { expoEnvironment } from './localEnvironment.mjs';

const folder = process.argv[2] ?? 'dist';
const { status } = spawnSync(
  'npx',
  ['expo', 'export', '--platform', 'web', '--output-dir', folder],
  { stdio: 'inherit', env: { ...process.env, ...expoEnvironment, CI: '1' } },
);
if (status !== 0) {
  process.exit(status ?? 1);
}

const page = path.join(folder, 'index.html');
const html = readFileSync(page, 'utf8');
const scripts = html.match(/<script src="[^"]+" defer><\/script>/g) ?? [];
const [runtime, shared, start] = scripts;
if (scripts.length !== 3 || !shared.includes('__common') || !start.includes('/index-')) {
  throw new Error(`Unknown start of the app: ${scripts.join(' ')}`);
}
// Metro's common chunk, which only lazy screens need, would delay the first look.
writeFileSync(page, html.replace(scripts.join(''), runtime + start + shared));

// Almost all of the entry bundle runs at startup. With this hint V8 compiles it eagerly in the
// background while it downloads, instead of function by function on the main thread.
const file = path.join(folder, start.match(/"([^"]+)"/)[1]);
writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
