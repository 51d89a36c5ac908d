import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { createRequire } from 'node:module';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];
const MAC = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

const onPath = () => {
  for (const name of NAMES) {
    const { status, stdout } = spawnSync('which', [name], { encoding: 'utf8' });
    if (status === 0) {
      return stdout.trim();
    }
  }
  return existsSync(MAC) ? MAC : undefined;
};

const fromDebian = () => {
  if (process.getuid?.() !== 0 || spawnSync('which', ['apt-get']).status !== 0) {
    return undefined;
  }
  console.log('No browser found: installing chromium …');
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const apt = (...args) => spawnSync('apt-get', ['-qq', ...args], { env }).status === 0;
  return apt('update') && apt('install', '-y', 'chromium') ? onPath() : undefined;
};

const fromPlaywright = () => {
  try {
    execFileSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'ignore' });
    const { chromium } = createRequire(import.meta.url)('playwright-core');
    return existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined;
  } catch {
    return undefined;
  }
};

/** The path of a browser for the tests: one that is there, else one installed for them. */
export const findBrowser = () => {
  const found = process.env.BROWSER_PATH || onPath() || fromDebian() || fromPlaywright();
  if (!found) {
    console.error(
      'The tests need a browser: install Chromium or Chrome, or name one in BROWSER_PATH.',
    );
    process.exit(1);
  }
  return found;
};
