// Builds the three release bundles on a developer's machine, and looks for what must stay there.
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { expoEnvironment, getLocalValues } from './localEnvironment.mjs';

const DEVELOPER = { DEV_SIGN_IN_EMAIL: 'dev@build.test', DEV_SIGN_IN_PASSWORD: 'pass-of-a-dev' };

/** Vendors' stand-ins, the style guide, the way to Redux DevTools, the local service, and tests. */
const UNWANTED_FILE =
  /^\/src\/.*(standIn|StyleGuide|devTools|\.test\.)|^\/(service|test|e2e|bench)\//;

/** The developer's own values, and the accounts, cards and codes of the local service. */
const UNWANTED_TEXTS = [
  ...Object.values(DEVELOPER),
  '@mivo.test',
  'welcome1',
  'GIFT10',
  '4242424242424242',
];

const folder = mkdtempSync(path.join(tmpdir(), 'ostivan-release-'));
process.on('exit', () => rmSync(folder, { recursive: true }));

const flags = ['--no-bytecode', '--no-minify', '--source-maps', '--output-dir', folder];
execFileSync('npx', ['expo', 'export', '--platform', 'all', ...flags], {
  env: {
    ...process.env,
    ...expoEnvironment,
    ...getLocalValues('https://mivo.example/'),
    ...DEVELOPER,
    ENV: 'PROD',
    CONFIG_NAME: 'production',
    CI: '1',
  },
});

const inspect = platform => {
  const scripts = path.join(folder, '_expo/static/js', platform);
  const read = ending =>
    readdirSync(scripts)
      .filter(name => name.endsWith(ending))
      .map(name => readFileSync(path.join(scripts, name), 'utf8'));
  const code = read('.js').join('\n');
  // A map in sections has one for each module.
  const files = read('.map')
    .map(JSON.parse)
    .flatMap(({ sections, sources }) => sections?.flatMap(({ map }) => map.sources) ?? sources);
  if (!files.includes('/src/config/build.ts')) {
    throw new Error(`The source maps for ${platform} name the app's files in an unknown way`);
  }
  return [
    ...files.filter(file => UNWANTED_FILE.test(file)),
    ...UNWANTED_TEXTS.filter(text => code.includes(text)),
  ].map(found => `The release for ${platform} holds ${found}`);
};

const findings = ['android', 'ios', 'web'].flatMap(inspect);
console.log(findings.join('\n') || 'No release holds a stand-in or a development value.');
process.exitCode = Math.min(findings.length, 1);
