// Writes the production browser build to dist/, for the server that the environment names.
import { spawnSync } from 'node:child_process';
import { expoEnvironment } from './localEnvironment.mjs';

const folder = process.argv[2] ?? 'dist';
const { status } = spawnSync(
  'npx',
  ['expo', 'export', '--platform', 'web', '--output-dir', folder],
  { stdio: 'inherit', env: { ...process.env, ...expoEnvironment, CI: '1' } },
);
process.exit(status ?? 1);
