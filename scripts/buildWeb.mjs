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

// The scripts of the start run almost whole. A browser that is told so compiles them while they
// arrive, beside the page, and not function by function in it: this brings the first look sooner.
const page = readFileSync(path.join(folder, 'index.html'), 'utf8');
for (const [, script] of page.matchAll(/<script src="([^"]+)"/g)) {
  const file = path.join(folder, script);
  writeFileSync(file, `//# allFunctionsCalledOnLoad\n${readFileSync(file, 'utf8')}`);
}
