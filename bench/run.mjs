// Gives the measurements a browser and the build values for the local service.
import { spawnSync } from 'node:child_process';
import { findBrowser } from '../scripts/findBrowser.mjs';
import { expoEnvironment, getLocalValues } from '../scripts/localEnvironment.mjs';

const { status } = spawnSync('npx', ['tsx', 'bench/run.ts', ...process.argv.slice(2)], {
  stdio: 'inherit',
  env: {
    ...process.env,
    ...expoEnvironment,
    ...getLocalValues('/'),
    // As it is released: with its splash, and without what only developers need.
    ENV: 'PROD',
    CI: '1',
    BROWSER_PATH: findBrowser(),
  },
});
process.exit(status ?? 1);
